import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws';
import { Observable } from 'rxjs';
import { type Answer, type GetAccessToken, readAnswer } from './answer';
import { connectionOr, connectionSoon } from './connectionOr';
import { tellGap } from './eventGaps';
import { type GraphQLFailure, OperationError, transportError } from './OperationError';

/** In milliseconds: how long a silent connection is left in peace, and how long an answer may take. */
const patience = 8000;
/** In milliseconds. An outage that lasts longer is the server's fault, and not the line's. */
const longOutage = 60_000;
const longestPause = 30_000;

/** In milliseconds. After this time the server has accepted or refused a subscription that was sent again. */
const untilTaken = 3000;

/** The library's own code for a connection that was given up. */
const terminated = 4499;

/** Carries subscriptions over one WebSocket, open from the first subscription to the last, and tells where events were missed. */
export function createGapTellingEventLink(url: string, getAccessToken: GetAccessToken) {
  let silence: ReturnType<typeof setTimeout>;
  function expectAnswer() {
    clearTimeout(silence);
    silence = setTimeout(() => client.terminate(), patience);
  }

  /**
   * How often it has connected since a connection last proved good. A server that is just starting accepts many connections that
   * it can't hold.
   */
  let tries = 0;
  let triedAt = 0;
  let lostAt = 0;
  function pause() {
    const now = performance.now();
    // The last try counts as a part of the pause. A user who comes out of a tunnel has waited long enough for the connection that
    // was begun inside.
    const waited = tries && now - triedAt;
    if (!tries) lostAt = now;
    tries += 1;
    return now - lostAt < longOutage ? connectionSoon(tries - 1, waited) : connectionOr(longestPause);
  }

  const client = createClient({
    url,
    // Asked for at each connection: tokens expire within the hour.
    connectionParams: async () => {
      const token = await getAccessToken();
      return token ? { authorization: `Bearer ${token}` } : {};
    },
    retryAttempts: Infinity,
    shouldRetry: () => true,
    retryWait: pause,
    // A line may break without a word, as that of a train's Wi-Fi does. Nothing would ever arrive on that connection again.
    keepAlive: patience,
    on: {
      connected: (_socket, _payload, isAnew) => isAnew && tellGap(),
      // Without a limit, the browser would wait for ever for a connection that was begun in a tunnel.
      connecting() {
        triedAt = performance.now();
        expectAnswer();
      },
      opened: expectAnswer,
      ping: (isReceived) => isReceived || expectAnswer(),
      pong(isReceived) {
        if (isReceived) tries = 0;
      },
      message: () => clearTimeout(silence),
      closed(event) {
        clearTimeout(silence);
        // The library gives up after some closing codes, and after 1000 it connects again at once and tells nobody. For the
        // screens, each code means a lost connection.
        if ((event as CloseEvent).code !== terminated) client.terminate();
      },
    },
  });

  return new ApolloLink(
    ({ query, variables, operationName, getContext }) =>
      new Observable((observer) => {
        let hasGap: boolean = getContext().isBegunAgain;
        /**
         * Tells of the gap before the first new event: screens look for missed events only up to those that they know by then.
         */
        function endGap() {
          if (hasGap) tellGap();
          hasGap = false;
        }
        const taking = setTimeout(endGap, untilTaken);
        let failure: unknown;
        const end = client.subscribe<Record<string, unknown>>(
          { query: print(query), variables, operationName },
          {
            // An event that comes with an error is dropped. Listeners that miss nothing look for it once the next whole event has
            // come.
            next(event) {
              try {
                const data = readAnswer(event as Answer);
                if (failure) tellGap(true);
                endGap();
                observer.next({ data });
                failure = undefined;
              } catch (error) {
                failure = error;
              }
            },
            // Many servers refuse a subscription by such an event, and then end it. An end without an event is a failure, too: a
            // server that shuts down, or has lost its own source of events, says no more than that.
            complete: () => observer.error(failure ?? transportError(new Error('The server ended the subscription.'))),
            error: (cause) =>
              observer.error(
                Array.isArray(cause)
                  ? new OperationError(cause[0]?.message ?? '', { graphQLErrors: cause as GraphQLFailure[] })
                  : transportError(cause),
              ),
          },
        );
        return () => {
          clearTimeout(taking);
          end();
        };
      }),
  );
}

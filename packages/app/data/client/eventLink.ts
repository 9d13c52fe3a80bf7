import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws';
import { Observable } from 'rxjs';
import { type Answer, type GetAccessToken, readAnswer } from './answer';
import { connectionSoon } from './connectionOr';
import { tellGap } from './eventGaps';
import { type GraphQLFailure, OperationError, transportError } from './OperationError';
import { calmOr } from './outage';

/** In milliseconds: how long a silent connection is left in peace, and how long an answer may take. */
const patience = 8000;
/** After as many milliseconds the server is in trouble, and not the line. */
const longOutage = 60_000;
const longestPause = 30_000;

/** In milliseconds: by then the server has taken a subscription that was begun again, or has refused it. */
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

  /** Since a connection has last proved good. A server that is just coming up accepts many that it can't hold. */
  let tries = 0;
  let triedAt = 0;
  let lostAt = 0;
  function pause() {
    const now = performance.now();
    // Who comes out of a tunnel has waited for the connection that was begun in it.
    const waited = tries && now - triedAt;
    if (!tries) lostAt = now;
    tries += 1;
    return now - lostAt < longOutage ? connectionSoon(tries - 1, waited) : calmOr(longestPause);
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
    // A line may be lost without a word, as behind a train's Wi-Fi. Nothing would ever come on that connection again.
    keepAlive: patience,
    on: {
      connected: (_socket, _payload, isAnew) => isAnew && tellGap(),
      // One that was begun in a tunnel would never be given up.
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
        // Some codes are final for the library, and after 1000 it connects again without a pause or a word. To whoever listens,
        // each means a lost connection.
        if ((event as CloseEvent).code !== terminated) client.terminate();
      },
    },
  });

  return new ApolloLink(
    ({ query, variables, operationName, getContext }) =>
      new Observable((observer) => {
        let hasGap: boolean = getContext().isBegunAgain;
        /** Told before the first new event: the look for what was missed ends at what is known by then. */
        function endGap() {
          if (hasGap) tellGap();
          hasGap = false;
        }
        const taking = setTimeout(endGap, untilTaken);
        let failure: unknown;
        const end = client.subscribe<Record<string, unknown>>(
          { query: print(query), variables, operationName },
          {
            // One that comes with an error is left out. Who misses nothing can look for it once the next one is whole.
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
            // Many servers refuse a subscription by such an event, and its end. An end alone is a failure as well: one that goes
            // down, or has lost its own source of events, says no more than that.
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

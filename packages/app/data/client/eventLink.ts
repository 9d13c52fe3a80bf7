import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws';
import { Observable } from 'rxjs';
import { type Answer, type GetAccessToken, readAnswer } from './answer';
import { connectionSoon } from './connectionOr';
import { tellGap } from './eventGaps';
import { type GraphQLFailure, OperationError, transportError } from './OperationError';

/** In milliseconds: how long a silent connection is left in peace, and how long its answer may take then. */
const patience = 8000;

/** Carries subscriptions over one WebSocket, open from the first subscription to the last. */
export function createEventLink(url: string, getAccessToken: GetAccessToken) {
  let silence: ReturnType<typeof setTimeout>;
  const client = createClient({
    url,
    // Asked for at each connection: tokens expire within the hour.
    connectionParams: async () => {
      const token = await getAccessToken();
      return token ? { authorization: `Bearer ${token}` } : {};
    },
    retryAttempts: Infinity,
    shouldRetry: () => true,
    retryWait: connectionSoon,
    // A line may be lost without a word, as behind a train's Wi-Fi. Nothing would ever come on that connection again.
    keepAlive: patience,
    on: {
      connected: (_socket, _payload, isAnew) => isAnew && tellGap(),
      ping(isReceived) {
        if (!isReceived) silence = setTimeout(() => client.terminate(), patience);
      },
      message: () => clearTimeout(silence),
      closed: () => clearTimeout(silence),
    },
  });

  return new ApolloLink(
    ({ query, variables, operationName }) =>
      new Observable((observer) =>
        client.subscribe<Record<string, unknown>>(
          { query: print(query), variables, operationName },
          {
            next: (event) => {
              try {
                observer.next({ data: readAnswer(event as Answer) });
              } catch (error) {
                observer.error(error);
              }
            },
            complete: () => observer.complete(),
            error: (cause) =>
              observer.error(
                Array.isArray(cause)
                  ? new OperationError(cause[0]?.message ?? '', { graphQLErrors: cause as GraphQLFailure[] })
                  : transportError(cause),
              ),
          },
        ),
      ),
  );
}

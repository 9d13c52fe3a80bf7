import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws';
import { Observable } from 'rxjs';
import { type Answer, type GetAccessToken, readAnswer } from './answer';
import { connectionSoon } from './connectionOr';
import { tellGap } from './eventGaps';
import { type GraphQLFailure, OperationError, transportError } from './OperationError';

/** Carries subscriptions over one WebSocket, open from the first subscription to the last. */
export function createEventLink(url: string, getAccessToken: GetAccessToken) {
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
    on: { connected: (_socket, _payload, isAnew) => isAnew && tellGap() },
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

import { ApolloLink, CombinedGraphQLErrors, type ObservableQuery } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import dayjs from 'dayjs';
import { defer, mergeMap, Observable, retry, tap, throwError, timer } from 'rxjs';
import { onAccountChange } from './account';
import { type Answer, type GetAccessToken, readAnswer } from './answer';
import { hasRefusal, isTransportError, toOperationError } from './OperationError';
import type { PaymentOptions } from './requestId';
import { backOff } from './retryDelay';
import type { SessionAccess } from './sessionAccess';

type Session = Pick<SessionAccess, 'getAccessToken' | 'onTokenRefused'>;

const retryAfter = 500;
/**
 * Timeouts in milliseconds. After one it is unknown whether a mutation was done, and its `requestId` makes another try safe.
 * iPhones time out by themselves after a minute.
 */
const defaultTimeout = { query: 30_000, mutation: 60_000 };

const failedQueries = new Set<string>();
const keyOf = (name: string | undefined, variables: unknown) => JSON.stringify([name, variables]);

/** Whether a query's last request failed. Its own `error` is gone with the next cache update, such as "4 minutes ago". */
export const hasFailed = ({ queryName, variables }: ObservableQuery) => failedQueries.has(keyOf(queryName, variables));

/** The Apollo link for queries and mutations, over HTTP. Every failure becomes an `OperationError`. */
export function createRequestLink(url: string, { getAccessToken, onTokenRefused }: Session) {
  let hasAccountEnded = false;
  // Signing in doesn't count: a guest keeps the open screen, and its requests are still valid.
  onAccountChange((_account, ended) => void (hasAccountEnded ||= !!ended));

  return new ApolloLink((operation) => {
    const isQuery = operation.operationType === 'query';
    const { timeout = isQuery ? defaultTimeout.query : defaultTimeout.mutation } = operation.getContext() as PaymentOptions;
    const request = new Observable<ApolloLink.Result>((observer) => {
      const stop = new AbortController();
      let isMutationSent = false;
      // Screens of a signed-out account get no more answers, or they would go on in the name of the next account. Only a mutation
      // that was already sent is still answered.
      const isDropped = () => hasAccountEnded && !isMutationSent;
      function fail(error: unknown) {
        if (!isDropped()) observer.error(toOperationError(error));
      }
      const onTimeout = () => fail(new Error('No answer came in time.'));
      const timeoutId = setTimeout(onTimeout, timeout);
      async function run() {
        const token = await getAccessToken();
        if (isDropped()) return;
        isMutationSent = !isQuery;
        const data = await send(url, { token, onTokenRefused }, operation, isQuery ? stop.signal : undefined);
        if (isDropped()) return;
        observer.next({ data });
        observer.complete();
      }
      run().catch(fail);
      // This aborts only queries. A mutation goes on when its screen closes: it may be a payment.
      return () => {
        clearTimeout(timeoutId);
        stop.abort();
      };
    });
    if (!isQuery) return request;
    const tryAgain = (error: unknown) => (isTransportError(error) ? timer(retryAfter) : throwError(() => error));
    const key = keyOf(operation.operationName, operation.variables);
    const outcome = { next: () => failedQueries.delete(key), error: () => failedQueries.add(key) };
    return request.pipe(retry({ count: 1, delay: tryAgain }), tap(outcome));
  });
}

async function send(
  url: string,
  { token, onTokenRefused }: Pick<Session, 'onTokenRefused'> & { token: string | null },
  { query, variables, operationName, extensions }: ApolloLink.Operation,
  signal?: AbortSignal,
) {
  const response = await fetch(url, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      // The server writes its messages in the language on screen. The page's own `lang` won't do: it changes when a browser
      // translates the page.
      'accept-language': dayjs.locale(),
      ...(token ? { authorization: `Bearer ${token}` } : {}),
    },
    // A quarter of a long query is indentation, and browsers compress nothing that they send.
    body: JSON.stringify({ operationName, variables, query: print(query).replace(/\n +/g, '\n'), extensions }),
    signal,
  });
  // A refused request (say, a missing variable) answers with a failure status and the reasons as JSON.
  const answer: Answer = await response.json();
  if (token && answer.errors?.[0]?.extensions?.errorCode === 'UNAUTHENTICATED') onTokenRefused?.();
  return readAnswer(answer);
}

/** The Apollo link for subscriptions. It loads the WebSocket's code with the first one: only the live screens need it. */
export function createSubscriptionLink(url: string, getAccessToken: GetAccessToken) {
  let events: ApolloLink | undefined;
  async function load() {
    const { createWebSocketLink } = await import('./webSocketLink');
    return (events ??= createWebSocketLink(url, getAccessToken));
  }
  // The WebSocket reconnects by itself, but not if its code couldn't be loaded or the server reports an internal error.
  const tryAgain = (error: unknown, tries: number) =>
    CombinedGraphQLErrors.is(error) && hasRefusal(error.errors) ? throwError(() => error) : backOff(tries);
  return new ApolloLink((operation, forward) =>
    defer(load).pipe(
      mergeMap((link) => link.request(operation, forward)),
      retry({ delay: tryAgain, resetOnSuccess: true }),
    ),
  );
}

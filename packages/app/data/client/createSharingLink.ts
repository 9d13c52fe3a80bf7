import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { finalize, type Observable, shareReplay } from 'rxjs';

/**
 * Several screens that ask the same at a time share one request. The library's own way to do so also lets whoever asks after
 * a mutation share a request from before it, whose answer lacks what was just made.
 */
export function createSharingLink() {
  const underWay = new Map<string, Observable<ApolloLink.Result>>();
  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== 'query') {
      underWay.clear();
      return forward(operation).pipe(finalize(() => underWay.clear()));
    }
    const key = print(operation.query) + JSON.stringify(operation.variables);
    const earlier = underWay.get(key);
    if (earlier) return earlier;
    const request = forward(operation).pipe(
      finalize(() => underWay.get(key) === request && underWay.delete(key)),
      shareReplay({ refCount: true, bufferSize: 1 }),
    );
    underWay.set(key, request);
    return request;
  });
}

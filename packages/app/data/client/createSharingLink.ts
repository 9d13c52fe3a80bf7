import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { finalize, type Observable, Subject, shareReplay, startWith, switchMap, take, tap } from 'rxjs';

/**
 * How often a request is sent at most. Without a limit, a fan who taps hearts without a pause would never see the rest of the
 * page.
 */
const mostStarts = 5;

/**
 * Several screens that ask for the same data at the same time share one request. If a mutation ends meanwhile, the request is
 * sent again: its answer may be from before the change, and would undo on screen what was just done.
 */
export function createSharingLink() {
  const underWay = new Map<string, Observable<ApolloLink.Result>>();
  const changes = new Subject<void>();
  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== 'query') {
      // A mutation without an answer counts, too: the server may have done it.
      const change = () => operation.getContext().storesNothing || changes.next();
      return forward(operation).pipe(tap({ next: change, error: change }));
    }
    const key = print(operation.query) + JSON.stringify(operation.variables);
    const earlier = underWay.get(key);
    if (earlier) return earlier;
    const request = changes.pipe(
      startWith(undefined),
      take(mostStarts),
      switchMap(() => forward(operation)),
      take(1),
      finalize(() => underWay.delete(key)),
      shareReplay({ refCount: true, bufferSize: 1 }),
    );
    underWay.set(key, request);
    return request;
  });
}

import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { finalize, type Observable, Subject, shareReplay, startWith, switchMap, take, tap } from 'rxjs';

/** Whoever taps hearts without a pause still gets to see the rest of the page. */
const mostStarts = 5;

/**
 * Several screens that ask the same at a time share one request. When a mutation ends meanwhile, the request starts anew: its
 * answer may be from before the change, and would take back on screen what was just done.
 */
export function createSharingLink() {
  const underWay = new Map<string, Observable<ApolloLink.Result>>();
  const changes = new Subject<void>();
  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== 'query') {
      // A lost answer counts too: the server may have done it.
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

import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useGraphqlClient } from './client/useGraphqlClient';

/** The query for a list's first page; the cache merges it with the rows that it has. */
export interface Refresh<Data, Variables extends OperationVariables> {
  query: TypedDocumentNode<Data, Variables>;
  /** The same as in the screen's main query, so that both mean one list; but a `limit` here holds for this refresh alone. */
  variables?: NoInfer<Variables>;
}

/**
 * Refetches the first page of a cached list, once when its screen mounts. If that fails, it tries again when the device is back
 * online. Effects also run when a hidden tab is shown again, but then the screen's main query refetches by itself.
 * The screen's main query says in `onCompleted` that the list came from the cache: `isFirstLoadRef.current = false`.
 * `refreshing` is true until the list is fresh, or can't be.
 */
export function useFetchNewItems<Data, Variables extends OperationVariables>(refresh: Refresh<Data, Variables> | undefined) {
  const client = useGraphqlClient();
  const isFirstLoadRef = useRef(true);
  const isDue = useRef(true);
  const [refreshing, setRefreshing] = useState(false);

  const fetchNewItems = useEffectEvent(() => {
    if (!isDue.current) return;
    isDue.current = false;
    if (isFirstLoadRef.current || !refresh) return;
    setRefreshing(true);
    client
      .query({ ...refresh, fetchPolicy: 'network-only' } as never)
      // The cached list is still there. No retries in a loop: further pages would wait for them.
      .catch(() => {
        isDue.current = true;
      })
      // Screens render the change a moment later; a next page requested before that would continue the old list.
      .finally(() => setTimeout(() => setRefreshing(false)));
  });
  useEffect(() => {
    fetchNewItems();
    window.addEventListener('online', fetchNewItems);
    return () => window.removeEventListener('online', fetchNewItems);
  }, []);

  return { isFirstLoadRef, refreshing };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PagedList } from './usePagedList';

/**
 * Fetches page after page until a list has enough rows to show. A list that leaves rows out may end up empty, and then no row
 * comes into view to ask for more. `shown` is undefined before the first page. The list that comes back counts as loading while
 * the search goes on without a row.
 */
export function useSearchForRows(list: PagedList, shown: number | undefined, enough = 1): PagedList {
  const { cursor, hasNextPage, onFetchMore } = list;
  const place = cursor ?? 'the start';
  const [failedAt, setFailedAt] = useState<string>();
  const failed = failedAt === place;
  const isSearching = shown !== undefined && shown < enough && hasNextPage && !failed;
  /** Changes with each page that brought too few rows, which starts the next request. */
  const searchedFrom = isSearching ? place : null;

  const underWay = useRef<Promise<unknown>>(null);
  /** The end of the list may be in view already and have asked for the same page. */
  function fetchOnce() {
    underWay.current ??= onFetchMore().finally(() => {
      underWay.current = null;
    });
    return underWay.current;
  }
  const fetchMore = useEffectEvent(fetchOnce);

  useEffect(() => {
    if (searchedFrom) fetchMore().catch(() => setFailedAt(searchedFrom));
  }, [searchedFrom]);

  return {
    ...list,
    loading: list.loading || isSearching,
    onFetchMore: fetchOnce,
    onLoadAgain: failed ? async () => setFailedAt(undefined) : list.onLoadAgain,
  };
}

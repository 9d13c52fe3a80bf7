import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PagedList } from './usePagedList';

/**
 * Fetches page after page until a list has enough rows to show: those that a page leaves out can't come into view and
 * ask for more. `shown` is unknown before the first page. Gives the list back; while it has no row at all, it is loading as long as the search lasts.
 */
export function useSearchForRows(list: PagedList, shown: number | undefined, enough = 1): PagedList {
  const { cursor, hasNextPage, onFetchMore } = list;
  const place = cursor ?? 'the start';
  const [failedAt, setFailedAt] = useState<string>();
  const failed = failedAt === place;
  const isSearching = shown !== undefined && shown < enough && hasNextPage && !failed;
  /** Each page that came with too few rows moves it. */
  const searchedFrom = isSearching ? place : null;

  const underWay = useRef<Promise<unknown>>(null);
  /** The last row may be in sight already and ask for the same page. */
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

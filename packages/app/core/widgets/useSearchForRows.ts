import { useEffect, useEffectEvent, useState } from 'react';
import type { PagedList } from './usePagedList';

/**
 * Fetches page after page until a list has a row to show: without one, nothing can come into view and ask for more.
 * Gives the list back, loading as long as the search lasts.
 */
export function useSearchForRows(list: PagedList, hasNone: boolean): PagedList {
  const { cursor, hasNextPage, onFetchMore } = list;
  const [failed, setFailed] = useState(false);
  const isSearching = hasNone && hasNextPage && !failed;
  /** Each page that came without a row to show moves it. */
  const searchedFrom = isSearching ? (cursor ?? 'the start') : null;
  const fetchMore = useEffectEvent(onFetchMore);

  useEffect(() => {
    if (searchedFrom) fetchMore().catch(() => setFailed(true));
  }, [searchedFrom]);

  return {
    ...list,
    loading: list.loading || isSearching,
    onLoadAgain: failed ? async () => setFailed(false) : list.onLoadAgain,
  };
}

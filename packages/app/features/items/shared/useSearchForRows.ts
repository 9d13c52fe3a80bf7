import { useEffect, useEffectEvent, useState } from 'react';
import type { PagedList } from '~/core/widgets/usePagedList';

/**
 * Fetches on while a list has further pages but no row to show yet: nothing can come into view there and ask for them.
 * Gives the list as it looks meanwhile.
 */
export function useSearchForRows(list: PagedList, hasNone: boolean): PagedList {
  const { cursor, hasNextPage, onFetchMore } = list;
  const [failed, setFailed] = useState(false);
  const isSearching = hasNone && hasNextPage && !failed;
  const fetchMore = useEffectEvent(onFetchMore);

  useEffect(() => {
    if (isSearching) fetchMore().catch(() => setFailed(true));
  }, [isSearching, cursor]);

  return {
    ...list,
    loading: list.loading || isSearching,
    onLoadAgain: failed ? async () => setFailed(false) : list.onLoadAgain,
  };
}

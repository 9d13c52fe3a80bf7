import { NetworkStatus, type OperationVariables } from '@apollo/client';
import { useEffect, useRef, useState } from 'react';
import { backOff } from '~/data/client/retryDelay';
import type { QueryResult } from '~/data/client/useQuery';

/**
 * Whether the prices have been fetched since this screen was opened. Until then no purchase may be confirmed, since the cached
 * price may be old. After a failure the query is repeated until the server answers.
 */
export function useHasFreshPrices<Data, Variables extends OperationVariables>(
  query: Pick<QueryResult<Data, Variables>, 'data' | 'error' | 'networkStatus' | 'refetch'>,
) {
  const { data, error, networkStatus, refetch } = query;
  const [isFresh, setIsFresh] = useState(false);
  if (!isFresh && data && networkStatus === NetworkStatus.ready) setIsFresh(true);

  // A screen without any data offers another try by itself.
  const isFailed = !!data && !isFresh && error;
  // Outside the effect, which restarts after each failure.
  const tries = useRef(0);
  useEffect(() => {
    if (!isFailed) return;
    let isOver = false;
    async function retry() {
      await backOff(tries.current);
      if (isOver) return;
      tries.current += 1;
      // The hook isn't told of a second failure that is the same as the first.
      await refetch().catch(retry);
    }
    void retry();
    return () => void (isOver = true);
  }, [isFailed, refetch]);
  return isFresh;
}

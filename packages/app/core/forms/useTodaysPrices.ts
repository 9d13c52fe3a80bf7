import { NetworkStatus, type OperationVariables } from '@apollo/client';
import { useEffect, useRef, useState } from 'react';
import { connectionSoon } from '~/data/client/connectionOr';
import type { QueryResult } from '~/data/client/useQuery';

/**
 * Whether the server has told the prices since this screen was opened. Until then no purchase may be confirmed, since the
 * device may have stored an old price. After a failure the server is asked again until it answers.
 */
export function useTodaysPrices<Data, Variables extends OperationVariables>(
  query: Pick<QueryResult<Data, Variables>, 'data' | 'error' | 'networkStatus' | 'refetch'>,
) {
  const { data, error, networkStatus, refetch } = query;
  const [isTold, setIsTold] = useState(false);
  if (!isTold && data && networkStatus === NetworkStatus.ready) setIsTold(true);

  // A screen without any data offers another try by itself.
  const isFailed = !!data && !isTold && error;
  // Outside the effect, which each failure starts anew.
  const tries = useRef(0);
  useEffect(() => {
    if (!isFailed) return;
    let isOver = false;
    async function askAgain() {
      await connectionSoon(tries.current);
      if (isOver) return;
      tries.current += 1;
      // The hook isn't told of a second failure that is the same as the first.
      await refetch().catch(askAgain);
    }
    void askAgain();
    return () => void (isOver = true);
  }, [isFailed, refetch]);
  return isTold;
}

import { useEffect, useState } from 'react';
import { resetGraphqlClient } from '~/data/client/useGraphqlClient';

/** Clears Apollo's cache when a live screen opens. The screen's queries wait until this returns true, or each would be sent twice. */
export function useFreshCache() {
  const [isFresh, setIsFresh] = useState(false);
  useEffect(() => {
    resetGraphqlClient();
    setIsFresh(true);
  }, []);
  return isFresh;
}

import { useEffect, useState } from 'react';
import { resetGraphqlClient } from '~/data/client/useGraphqlClient';

/** Empties the data cache when a live screen opens. The screen's own queries wait until this says yes, or each would go out twice. */
export function useFreshCache() {
  const [isFresh, setIsFresh] = useState(false);
  useEffect(() => {
    resetGraphqlClient();
    setIsFresh(true);
  }, []);
  return isFresh;
}

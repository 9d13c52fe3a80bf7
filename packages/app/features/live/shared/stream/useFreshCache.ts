import { useEffect, useState } from 'react';
import { emptyCache } from '~/data/client/emptyCache';

/** Empties the data cache when a live screen opens. The screen's own queries wait until this says yes, or each would go out twice. */
export function useFreshCache() {
  const [isFresh, setIsFresh] = useState(false);
  useEffect(() => {
    const goOn = () => setIsFresh(true);
    emptyCache().then(goOn, goOn);
  }, []);
  return isFresh;
}

import { useEffect, useState } from 'react';

/**
 * Fetches on while a list has further pages but no row to show yet: nothing can come into view there and ask for them.
 */
export function useSearchForRows(hasNone: boolean, onFetchMore: () => Promise<unknown>) {
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (hasNone && !failed) onFetchMore().catch(() => setFailed(true));
  }, [hasNone, failed]);
  return { searching: hasNone && !failed, failed, searchAgain: () => setFailed(false) };
}

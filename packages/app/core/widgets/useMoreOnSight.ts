import { useEffect, useState } from 'react';
import { useNearScreen } from './useNearScreen';

interface MoreOnSight {
  /** Changes when rows were added. */
  end: unknown;
  hasNextPage?: boolean;
  onFetchMore?: () => Promise<unknown> | void;
}

const margin = 600;

/** Asks for the next page when the end of a list comes near: one request at a time, and one for each end. */
export function useMoreOnSight({ end, hasNextPage = false, onFetchMore }: MoreOnSight) {
  const [ref, isNear] = useNearScreen(margin);
  const [askedAt, setAskedAt] = useState<{ end: unknown; state: 'asking' | 'done' | 'failed' }>();
  const isDue = isNear && hasNextPage && askedAt?.state !== 'asking' && askedAt?.end !== end;

  async function fetchMore() {
    setAskedAt({ end, state: 'asking' });
    try {
      await onFetchMore?.();
      setAskedAt({ end, state: 'done' });
    } catch {
      setAskedAt({ end, state: 'failed' });
    }
  }

  useEffect(() => {
    if (isDue) void fetchMore();
  });

  return { ref, failed: hasNextPage && askedAt?.state === 'failed' && askedAt.end === end, retry: fetchMore };
}

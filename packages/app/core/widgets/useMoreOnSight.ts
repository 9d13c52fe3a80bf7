import { useEffect, useRef, useState } from 'react';
import { watchNearness } from './watchNearness';

interface MoreOnSight {
  /** Changes when rows were added. */
  end: unknown;
  hasNextPage?: boolean;
  onFetchMore?: () => Promise<unknown> | void;
}

const margin = 100;

/** Asks for the next page when the end of a list comes near; give `ref` to what stands there. */
export function useMoreOnSight({ end, hasNextPage = false, onFetchMore }: MoreOnSight) {
  const [element, ref] = useState<Element | null>(null);
  const [failedAt, setFailedAt] = useState<unknown>();
  const latest = useRef(onFetchMore);
  useEffect(() => {
    latest.current = onFetchMore;
  });

  async function fetchMore() {
    setFailedAt(undefined);
    try {
      await latest.current?.();
    } catch {
      setFailedAt(end);
    }
  }

  // Once for each end: until new rows have moved it away, another request would bring the same ones.
  useEffect(() => {
    if (element && hasNextPage) return watchNearness(element, margin, fetchMore);
    return undefined;
  }, [element, hasNextPage, end]);

  return { ref, failed: hasNextPage && end !== undefined && failedAt === end, retry: fetchMore };
}

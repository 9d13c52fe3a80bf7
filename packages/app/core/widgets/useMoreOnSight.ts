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
  const [failure, setFailure] = useState<{ at: unknown }>();
  const [fetching, setFetching] = useState(false);
  const failed = failure !== undefined && failure.at === end;
  const latest = useRef(onFetchMore);
  useEffect(() => {
    latest.current = onFetchMore;
  });

  const asked = useRef(false);
  useEffect(() => {
    asked.current = false;
  }, [end]);

  async function fetchMore() {
    asked.current = true;
    setFailure(undefined);
    setFetching(true);
    try {
      await latest.current?.();
    } catch {
      setFailure({ at: end });
    } finally {
      setFetching(false);
    }
  }

  useEffect(() => {
    // Until new rows have moved the end away, another request would bring the same ones. After a failure the reader
    // tries again by scrolling back to it; nothing repeats by itself.
    if (!element || !hasNextPage || fetching || (asked.current && !failed)) return;
    return watchNearness(element, margin, fetchMore, failed);
  }, [element, hasNextPage, end, fetching]);

  return { ref, failed: hasNextPage && failed, retry: fetchMore };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { onNearViewport } from './onNearViewport';

interface InfiniteScrollOptions {
  /** Changes with each page that came, also with one that shows no row. */
  end: string | number | null | undefined;
  /** There are too few rows to wait until the reader comes to their end. The next page is asked for at once. */
  isShort?: boolean;
  hasNextPage?: boolean;
  onFetchMore?: () => Promise<unknown> | void;
}

const margin = 100;

/** Asks for the next page when the end of a list comes near; give `ref` to what stands there. */
export function useInfiniteScroll({ end, isShort = false, hasNextPage = false, onFetchMore }: InfiniteScrollOptions) {
  const [element, ref] = useState<Element | null>(null);
  const [failure, setFailure] = useState<{ at: unknown }>();
  const [fetching, setFetching] = useState(false);
  const failed = failure !== undefined && failure.at === end;

  /** Where the list ended when its next page was asked for. */
  const askedAt = useRef<{ end: unknown }>(null);

  async function fetchMore() {
    askedAt.current = { end };
    setFailure(undefined);
    setFetching(true);
    try {
      await onFetchMore?.();
    } catch {
      setFailure({ at: end });
    } finally {
      setFetching(false);
    }
  }
  const onNear = useEffectEvent(fetchMore);

  useEffect(() => {
    // A list that was whole may be refreshed, and grow to the same end again.
    if (askedAt.current?.end !== end || !hasNextPage) askedAt.current = null;
    // Until the end has moved, another request would bring the same page. After a failure the reader tries again by
    // scrolling back to it; nothing repeats by itself.
    if (!hasNextPage || fetching || (askedAt.current && !failed)) return;
    if (isShort && !failed) void onNear();
    else if (element) return onNearViewport(element, margin, onNear, failed);
  }, [element, isShort, hasNextPage, end, fetching, failed]);

  return { ref, fetching, failed: hasNextPage && failed, retry: fetchMore };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { onNearViewport } from './onNearViewport';

interface InfiniteScrollOptions {
  /** Changes with each page that has loaded, also with one that shows no row. */
  end: string | number | null | undefined;
  /** Fetches the next page at once, as there are too few rows to scroll to their end. */
  isShort?: boolean;
  hasNextPage?: boolean;
  onFetchMore?: () => Promise<unknown> | void;
}

const margin = 100;

/** Fetches the next page when a list's end comes near the viewport. Give `ref` to the element there. */
export function useInfiniteScroll({ end, isShort = false, hasNextPage = false, onFetchMore }: InfiniteScrollOptions) {
  const [element, ref] = useState<Element | null>(null);
  const [failure, setFailure] = useState<{ at: unknown }>();
  const [fetching, setFetching] = useState(false);
  const failed = failure !== undefined && failure.at === end;

  /** The `end` for which the next page was requested. */
  const requestedAt = useRef<{ end: unknown }>(null);

  async function fetchMore() {
    requestedAt.current = { end };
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
    // A complete list may be refetched, and grow to the same end again.
    if (requestedAt.current?.end !== end || !hasNextPage) requestedAt.current = null;
    // Until the end has moved, another request would bring the same page. After a failure the reader tries again by
    // scrolling back to it; nothing repeats by itself.
    if (!hasNextPage || fetching || (requestedAt.current && !failed)) return;
    if (isShort && !failed) void onNear();
    else if (element) return onNearViewport(element, margin, onNear, failed);
  }, [element, isShort, hasNextPage, end, fetching, failed]);

  return { ref, fetching, failed: hasNextPage && failed, retry: fetchMore };
}

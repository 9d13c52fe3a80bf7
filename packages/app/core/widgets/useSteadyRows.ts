import { type RefObject, useLayoutEffect, useRef } from 'react';
import { findScroller } from './watchNearness';

/** Keeps the reader's place while a list grows at its top; `end` is what stands there. */
export function useSteadyRows(list: RefObject<HTMLElement | null>, end: unknown) {
  const drawn = useRef(end);
  const before = useRef<{ row: Element; top: number }>(null);
  if (end !== drawn.current) {
    // The page still shows the earlier rows, as the reader sees them.
    const row = list.current?.lastElementChild;
    before.current = row ? { row, top: row.getBoundingClientRect().top } : null;
  }

  useLayoutEffect(() => {
    if (end === drawn.current) return;
    drawn.current = end;
    const { row, top } = before.current ?? {};
    const scroller = row?.isConnected && findScroller(row);
    if (scroller) scroller.scrollTop += row.getBoundingClientRect().top - (top ?? 0);
  }, [end]);
}

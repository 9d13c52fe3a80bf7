import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { usePageContext } from '../router/PageContext';
import { type Measure, type MeasuredRow, measureRows, type VirtualRow } from './measureRows';

interface Seen extends Measure {
  wasNear: boolean;
}

/** How each row of a page was last measured, so that Back finds the same position at once. */
const seenOnPages = new Map<string, Map<string, Seen>>();
/** The size assumed for rows not yet measured: that of the last row in the list that was unmounted last. */
let defaultSize: Seen = { step: 80, gap: 0, wasNear: false };

function seenOn(pathname: string) {
  const seen = seenOnPages.get(pathname) ?? new Map<string, Seen>();
  seenOnPages.set(pathname, seen);
  return seen;
}

/** How many rows share a spacer at most. A multiple of 2, 3 and 4, so that it replaces whole lines of a grid. */
const groupSize = 24;
/** Rows are removed in blocks of so many, for the same reason. */
const rowsPerBlock = 12;

/** When more rows than this are rendered, spacers replace those far from the viewport. */
export const maxRenderedRows = 240;

/** In pixels around the viewport, and around the focused row, so that the keyboard can reach the next ones. */
const overscan = 3000;
const focusOverscan = 1000;

/**
 * Virtualises a list: renders its first rows, those that come near the viewport, and those that were in view at the last visit.
 * In a long list, rows far away are removed again, except those in use.
 *
 * Written by hand, although libraries for long lists are the usual choice: they position each row themselves and virtualise short
 * lists too, while here rows stand in the page's own columns and grids, and the browser's search finds each word of a short list.
 */
export function useVirtualRows(list: RefObject<HTMLElement | null>, keys: string[], firstRows = groupSize) {
  const { pathname } = usePageContext().location;
  const seen = seenOn(pathname);
  /** Whether a row is rendered, by key. Without an entry, only the first ones are. */
  const [rendered, setRendered] = useState<ReadonlyMap<string, boolean>>(() => findNear(keys, seen));
  // Must stay the same while the list is there, or all rows below would move.
  const [estimate] = useState(defaultSize);
  const virtualRows: VirtualRow[] = [];
  // In a grid only the last tile of a line has a distance below it.
  let gapBefore = 0;

  keys.forEach((key, index) => {
    const previous = virtualRows.at(-1);
    if (rendered.get(key) ?? index < firstRows) {
      virtualRows.push({ start: index, end: index + 1 });
      return;
    }
    const { step, gap } = seen.get(key) ?? estimate;
    // Split at the same rows whichever are rendered, or all spacers would be new with each row that is removed.
    if (previous?.height !== undefined && index % groupSize) {
      previous.end += 1;
      previous.height += step + gapBefore - gap;
    } else {
      // The list itself adds the gap to what follows.
      virtualRows.push({ start: index, end: index + 1, height: step - gap });
    }
    gapBefore = gap;
  });

  const latest = useRef({ virtualRows, keys });
  useLayoutEffect(() => {
    latest.current = { virtualRows, keys };
  });
  useLayoutEffect(() => {
    // If the user goes back before the next page is rendered, this list is mounted again: its rows were measured only as the old
    // one was unmounted, after the first render here.
    const near = findNear(latest.current.keys, seen);
    setRendered((before) => ([...near.keys()].every((key) => before.get(key)) ? before : new Map([...before, ...near])));
  }, [seen]);
  useLayoutEffect(() => {
    // When this runs, the list is about to go: its rows can still be measured.
    return () => {
      const rows = list.current ? measureRows(list.current, latest.current.virtualRows) : [];
      remember(seenOn(pathname), rows, latest.current.keys, estimate);
      const last = rows.findLast(({ height }) => height === undefined);
      if (last) defaultSize = { step: last.step, gap: last.gap, wasNear: false };
    };
  }, [list, pathname, estimate]);

  const used = useRef(new WeakSet<Element>());
  /** Keeps a row rendered once it is in use: an open menu, a playing video or a text begun would be lost with it. */
  function keepRow({ target }: { target: EventTarget }) {
    const row = [...(list.current?.children ?? [])].find((each) => each.contains(target as Node));
    if (row) used.current.add(row);
  }

  function showRows(shown: string[]) {
    const { current } = latest;
    let removed: string[] = [];
    if (
      list.current &&
      current.virtualRows.filter(({ height }) => height === undefined).length + shown.length > maxRenderedRows
    ) {
      const measuredRows = measureRows(list.current, current.virtualRows);
      remember(seen, measuredRows, current.keys, estimate);
      removed = findFar(measuredRows, used.current).map(({ start }) => current.keys[start] ?? '');
    }
    setRendered((before) => {
      const next = new Map(before);
      for (const key of removed) next.set(key, false);
      for (const key of shown) next.set(key, true);
      return next;
    });
  }

  return { virtualRows, showRows, keepRow };
}

/** The rows that were in or near the viewport at the last visit. */
const findNear = (keys: string[], seen: ReadonlyMap<string, Seen>) =>
  new Map(keys.filter((key) => seen.get(key)?.wasNear).map((key) => [key, true]));

function remember(seen: Map<string, Seen>, rows: MeasuredRow[], keys: string[], estimate: Seen) {
  for (const { start, end, height, top, bottom, step, gap } of rows) {
    const wasNear = height === undefined && isWithin(window.innerHeight, { top, bottom });
    for (const key of keys.slice(start, end)) {
      // Rows that aren't rendered keep their last or estimated height, or all rows below them would move.
      const measure = height === undefined ? { step, gap } : (seen.get(key) ?? estimate);
      seen.set(key, { step: measure.step, gap: measure.gap, wasNear });
    }
  }
}

const isWithin = (
  distance: number,
  { top, bottom }: Pick<MeasuredRow, 'top' | 'bottom'>,
  of = { top: 0, bottom: window.innerHeight },
) => bottom > of.top - distance && top < of.bottom + distance;

/** The rendered rows that are neither near the viewport nor in use. */
function findFar(rows: MeasuredRow[], used: WeakSet<Element>) {
  const focused = rows.find(({ element }) => element.contains(document.activeElement));
  const blockOf = ({ start }: MeasuredRow) => Math.floor(start / rowsPerBlock);
  const kept = rows.filter(
    (row) => isWithin(overscan, row) || used.has(row.element) || (focused !== undefined && isWithin(focusOverscan, row, focused)),
  );
  const keptBlocks = new Set(kept.map(blockOf));
  return rows.filter((row) => row.height === undefined && !keptBlocks.has(blockOf(row)));
}

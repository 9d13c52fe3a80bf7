import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useShownPage } from '../router/shownPage';
import { type Measure, measureRows, type Standing, type Stretch } from './measureRows';

interface Seen extends Measure {
  wasNear: boolean;
}

/** How each row of a page stood when it was last measured: coming back finds the same place at once. */
const seenOnPages = new Map<string, Map<string, Seen>>();
let usual: Seen = { step: 80, gap: 0, wasNear: false };

function seenOn(pathname: string) {
  const seen = seenOnPages.get(pathname) ?? new Map<string, Seen>();
  seenOnPages.set(pathname, seen);
  return seen;
}

/** So many rows share one place at most. A grid's lines stay whole: it can be divided by two, three and four. */
const groupSize = 24;
const wholeLines = 12;

/** When more rows than this are drawn, those far away give way to their place. */
export const longList = 240;

/** In pixels. From the row with the focus, a keyboard reaches the next ones. */
const farFromScreen = 3000;
const farFromFocus = 1000;

/**
 * Says which rows of a list to draw: its first ones, those that came near, and those seen last time. In a long list the ones far
 * away give way again, but for what is in use.
 *
 * Written by hand, although libraries for long lists are the usual choice: they place each row themselves and draw short lists in
 * part too, while here rows stand in the page's own columns and grids, and the browser finds each word of a short list.
 */
export function useDrawnRows(list: RefObject<HTMLElement | null>, keys: string[], firstRows = groupSize) {
  const { pathname } = useShownPage().location;
  const seen = seenOn(pathname);
  /** The first rows are drawn unless it says otherwise. */
  const [isDrawn, setDrawn] = useState<ReadonlyMap<string, boolean>>(() => findNear(keys, seen));
  // Must stay the same while the list is there, or all rows below would move.
  const [supposed] = useState(usual);
  const stretches: Stretch[] = [];
  // In a grid only the last tile of a line has a distance below it.
  let gapBefore = 0;

  keys.forEach((key, index) => {
    const previous = stretches.at(-1);
    if (isDrawn.get(key) ?? index < firstRows) {
      stretches.push({ start: index, end: index + 1 });
      return;
    }
    const { step, gap } = seen.get(key) ?? supposed;
    // Divided at the same rows whichever are drawn, or all places would be made anew with each row that gives way.
    if (previous?.height !== undefined && index % groupSize) {
      previous.end += 1;
      previous.height += step + gapBefore - gap;
    } else {
      // The list itself adds the distance to what follows.
      stretches.push({ start: index, end: index + 1, height: step - gap });
    }
    gapBefore = gap;
  });

  const latest = useRef({ stretches, keys });
  useLayoutEffect(() => {
    latest.current = { stretches, keys };
  });
  useLayoutEffect(() => {
    // A user who turns back before the next page has come leaves this list and opens it again at once: it was measured only just
    // now.
    const near = findNear(latest.current.keys, seen);
    setDrawn((before) => ([...near.keys()].every((key) => before.get(key)) ? before : new Map([...before, ...near])));
  }, [seen]);
  useLayoutEffect(() => {
    // When this runs, the list is about to go: its rows can still be measured.
    return () => {
      const rows = list.current ? measureRows(list.current, latest.current.stretches) : [];
      remember(seenOn(pathname), rows, latest.current.keys, supposed);
      const last = rows.findLast(({ height }) => height === undefined);
      if (last) usual = { step: last.step, gap: last.gap, wasNear: false };
    };
  }, [list, pathname, supposed]);

  const used = useRef(new WeakSet<Element>());
  /** An open menu, a film that plays or a text begun would be lost with its row. */
  function keepRow({ target }: { target: EventTarget }) {
    const row = [...(list.current?.children ?? [])].find((each) => each.contains(target as Node));
    if (row) used.current.add(row);
  }

  function drawRows(rows: string[]) {
    const { current } = latest;
    let givingWay: string[] = [];
    if (list.current && current.stretches.filter(({ height }) => height === undefined).length + rows.length > longList) {
      const standing = measureRows(list.current, current.stretches);
      remember(seen, standing, current.keys, supposed);
      givingWay = findFar(standing, used.current).map(({ start }) => current.keys[start] ?? '');
    }
    setDrawn((before) => {
      const next = new Map(before);
      for (const key of givingWay) next.set(key, false);
      for (const key of rows) next.set(key, true);
      return next;
    });
  }

  return { stretches, drawRows, keepRow };
}

/** The rows that were in sight when the fan left. */
const findNear = (keys: string[], seen: ReadonlyMap<string, Seen>) =>
  new Map(keys.filter((key) => seen.get(key)?.wasNear).map((key) => [key, true]));

function remember(seen: Map<string, Seen>, rows: Standing[], keys: string[], supposed: Seen) {
  for (const { start, end, height, top, bottom, step, gap } of rows) {
    const wasNear = height === undefined && isWithin(window.innerHeight, { top, bottom });
    for (const key of keys.slice(start, end)) {
      // Rows that aren't drawn keep the height they had or were supposed to have, or all rows below them would move.
      const measure = height === undefined ? { step, gap } : (seen.get(key) ?? supposed);
      seen.set(key, { step: measure.step, gap: measure.gap, wasNear });
    }
  }
}

const isWithin = (
  distance: number,
  { top, bottom }: Pick<Standing, 'top' | 'bottom'>,
  of = { top: 0, bottom: window.innerHeight },
) => bottom > of.top - distance && top < of.bottom + distance;

/** The drawn rows that nobody sees or uses. */
function findFar(rows: Standing[], used: WeakSet<Element>) {
  const focused = rows.find(({ element }) => element.contains(document.activeElement));
  const lineOf = ({ start }: Standing) => Math.floor(start / wholeLines);
  const kept = rows.filter(
    (row) =>
      isWithin(farFromScreen, row) || used.has(row.element) || (focused !== undefined && isWithin(farFromFocus, row, focused)),
  );
  const keptLines = new Set(kept.map(lineOf));
  return rows.filter((row) => row.height === undefined && !keptLines.has(lineOf(row)));
}

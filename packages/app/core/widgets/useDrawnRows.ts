import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useShownPage } from '../router/shownPage';

/** A row to draw, or the place of several that are far from the screen. */
interface Stretch {
  start: number;
  end: number;
  /** Height in pixels of the place that is kept. */
  height?: number;
}

interface Seen {
  /** From the row's top to the next one's, in pixels; 0 where the next one stands beside it. */
  step: number;
  /** How much of that is the distance between the rows. */
  gap: number;
  wasNear: boolean;
}

/** How each row of a page stood when its list closed: coming back finds the same place at once. */
const seenOnPages = new Map<string, Map<string, Seen>>();
const nothingSeen: ReadonlyMap<string, Seen> = new Map();
let usual: Seen = { step: 80, gap: 0, wasNear: false };

/** So many rows share one place at most. A grid's lines stay whole: it can be divided by two, three and four. */
const groupSize = 24;

/**
 * Says which rows of a long list to draw: its first ones, those that came near, and those seen last time.
 * Rows once drawn stay drawn, however far away they are.
 */
export function useDrawnRows(list: RefObject<HTMLElement | null>, keys: string[], firstRows = groupSize) {
  const { pathname } = useShownPage().location;
  const lastSeen = seenOnPages.get(pathname) ?? nothingSeen;
  const [near, setNear] = useState<ReadonlySet<string>>(() => new Set(keys.filter((key) => lastSeen.get(key)?.wasNear)));
  const stretches: Stretch[] = [];
  // In a grid only the last tile of a line has a distance below it.
  let gapBefore = 0;

  keys.forEach((key, index) => {
    const previous = stretches.at(-1);
    if (index < firstRows || near.has(key)) {
      stretches.push({ start: index, end: index + 1 });
      return;
    }
    const { step, gap } = lastSeen.get(key) ?? usual;
    if (previous?.height !== undefined && previous.end - previous.start < groupSize) {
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
    // When this runs, the list is about to go: its rows can still be measured.
    return () => {
      const seen = seenOnPages.get(pathname) ?? new Map<string, Seen>();
      seenOnPages.set(pathname, seen);
      remember(seen, list.current, latest.current);
    };
  }, [list, pathname]);

  return { stretches, drawRows: (rows: string[]) => setNear((known) => new Set([...known, ...rows])) };
}

function remember(
  lastSeen: Map<string, Seen>,
  list: HTMLElement | null,
  { stretches, keys }: { stretches: Stretch[]; keys: string[] },
) {
  const places = [...(list?.children ?? [])].map((row) => row.getBoundingClientRect());
  stretches.forEach(({ start, end, height }, index) => {
    const [place, next] = [places[index], places[index + 1]];
    if (!place) return;
    const extent = next ? Math.abs(next.top - place.top) : place.height;
    const isDrawn = height === undefined;
    const seen: Seen = {
      // Rows that were never drawn keep their supposed height, or all rows below them would move.
      step: extent / (end - start),
      gap: Math.max(0, extent - place.height),
      wasNear: isDrawn && place.bottom > -window.innerHeight && place.top < 2 * window.innerHeight,
    };
    if (isDrawn) usual = seen;
    for (const key of keys.slice(start, end)) lastSeen.set(key, seen);
  });
}

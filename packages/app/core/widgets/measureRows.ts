import { getPageRect } from './getPageRect';

/** A row to render, or a spacer for several that are far from the viewport. */
export interface VirtualRow {
  start: number;
  end: number;
  /** In pixels. Only a spacer has one. */
  height?: number;
}

export interface Measure {
  /** From the row's top to the next one's, in pixels; 0 where the next one stands beside it. */
  step: number;
  /** How much of that is the distance between the rows. */
  gap: number;
}

/** A row or spacer as it was measured on the page. */
export interface MeasuredRow extends VirtualRow, Measure {
  element: Element;
  top: number;
  bottom: number;
}

/** Measures the rows and spacers of a list, whose first row may also be the lowest. */
export function measureRows(list: Element, virtualRows: VirtualRow[]): MeasuredRow[] {
  const rows = virtualRows.flatMap((virtualRow, index) => {
    const element = list.children[index];
    return element ? [{ ...virtualRow, element, place: getPageRect(element) }] : [];
  });
  const shown = rows.filter(({ place }) => place.width > 0);
  const [first, last] = [shown[0]?.place, shown.at(-1)?.place];
  const goesUp = first && last && last.top < first.top;
  let previous = { top: 0, bottom: 0, gap: 0 };
  let following = 0;

  return rows.map(({ place, ...row }) => {
    // A hidden row takes no room, and gets the position of the one before it.
    if (place.width === 0) return { ...row, ...previous, step: 0 };
    following += 1;
    const next = shown[following]?.place;
    const step = next ? (goesUp ? place.bottom - next.bottom : next.top - place.top) : place.height;
    previous = { top: place.top, bottom: place.bottom, gap: Math.max(0, step - place.height) };
    return { ...row, ...previous, step };
  });
}

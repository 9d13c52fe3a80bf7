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
    return element ? [{ ...virtualRow, element, rect: getPageRect(element) }] : [];
  });
  const shown = rows.filter(({ rect }) => rect.width > 0);
  const [first, last] = [shown[0]?.rect, shown.at(-1)?.rect];
  const goesUp = first && last && last.top < first.top;
  let previous = { top: 0, bottom: 0, gap: 0 };
  let nextIndex = 0;

  return rows.map(({ rect, ...row }) => {
    // A hidden row takes no room, and gets the position of the one before it.
    if (rect.width === 0) return { ...row, ...previous, step: 0 };
    nextIndex += 1;
    const next = shown[nextIndex]?.rect;
    const step = next ? (goesUp ? rect.bottom - next.bottom : next.top - rect.top) : rect.height;
    previous = { top: rect.top, bottom: rect.bottom, gap: Math.max(0, step - rect.height) };
    return { ...row, ...previous, step };
  });
}

import { Component, type ReactNode, type RefObject } from 'react';
import { findScroller } from './watchNearness';

interface SteadyRowsProps {
  /** The element around the rows; its last child stands at the top. */
  list: RefObject<HTMLElement | null>;
  growsAtTop: boolean;
  children: ReactNode;
}

interface Place {
  row: Element;
  top: number;
}

/** Whether the reader sees what stands before the list. Then that keeps its place, and the rows may move. */
function isReadingBefore({ parentElement: wholeList }: Element, view: DOMRect) {
  const atTop = document.elementFromPoint?.(view.left + view.width / 2, view.top + 30);
  return Boolean(atTop && wholeList && wholeList.compareDocumentPosition(atTop) === Node.DOCUMENT_POSITION_PRECEDING);
}

/** The rows in view, the upper ones first. */
function findPlaces(list: Element, view: DOMRect) {
  const places: Place[] = [];
  for (let row = list.lastElementChild; row; row = row.previousElementSibling) {
    const { top, bottom } = row.getBoundingClientRect();
    if (top >= view.bottom) break;
    if (bottom > view.top) places.push({ row, top });
  }
  return places;
}

/**
 * Keeps the reader's place while a list grows at its top, and while rows above take their real height. Not every browser
 * does so by itself. A class, since only classes hear of a change before it shows.
 */
export class SteadyRows extends Component<SteadyRowsProps> {
  override getSnapshotBeforeUpdate(): Place[] | null {
    const list = this.props.growsAtTop ? this.props.list.current : null;
    const view = list && findScroller(list)?.getBoundingClientRect();
    return view && !isReadingBefore(list, view) ? findPlaces(list, view) : null;
  }

  override componentDidUpdate(_props: SteadyRowsProps, _state: unknown, before: Place[] | null) {
    // The placeholder of rows is removed when they are drawn, so go by an element that is still there.
    const held = before?.find(({ row }) => row.isConnected);
    const scroller = held && findScroller(held.row);
    const moved = held ? held.row.getBoundingClientRect().top - held.top : 0;
    if (scroller && moved) scroller.scrollTop += moved;
  }

  override render() {
    return this.props.children;
  }
}

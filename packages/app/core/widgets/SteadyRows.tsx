import { Component, type ReactNode, type RefObject } from 'react';
import { findScroller } from './watchNearness';

interface SteadyRowsProps {
  /** The element around the rows; its last child stands at the top. */
  list: RefObject<HTMLElement | null>;
  /** Key of the row at the top. */
  topRow: unknown;
  children: ReactNode;
}

interface Place {
  row: Element;
  top: number;
}

/** Whether the reader sees what the page shows before the list. Then that keeps its place, not the rows. */
function isReadingBefore({ parentElement: wholeList }: Element) {
  const view = wholeList && findScroller(wholeList)?.getBoundingClientRect();
  const atTop = view && document.elementFromPoint?.(view.left + view.width / 2, view.top + 30);
  return Boolean(atTop && wholeList.compareDocumentPosition(atTop) === Node.DOCUMENT_POSITION_PRECEDING);
}

/** Keeps the reader's place while a list grows at its top. A class, since only classes hear of a change before it shows. */
export class SteadyRows extends Component<SteadyRowsProps> {
  override getSnapshotBeforeUpdate({ topRow }: SteadyRowsProps): Place | null {
    const list = topRow === this.props.topRow ? null : this.props.list.current;
    const row = list?.lastElementChild;
    return row && !isReadingBefore(list) ? { row, top: row.getBoundingClientRect().top } : null;
  }

  override componentDidUpdate(_props: SteadyRowsProps, _state: unknown, before: Place | null) {
    const scroller = before?.row.isConnected && findScroller(before.row);
    if (scroller) scroller.scrollTop += before.row.getBoundingClientRect().top - before.top;
  }

  override render() {
    return this.props.children;
  }
}

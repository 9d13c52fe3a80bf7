import { Component, type ReactNode, type RefObject } from 'react';
import { getPageRect } from './getPageRect';
import { findScrollParent } from './onNearViewport';

interface ScrollAnchorProps {
  /** The element around the rows. */
  list: RefObject<HTMLElement | null>;
  isOn?: boolean;
  /** Whether its first child stands at the top, or its last one. */
  topFirst: boolean;
  children: ReactNode;
}

interface RowPosition {
  row: Element;
  top: number;
}

/** Whether the user sees what comes before the list. Then that keeps its position, and the rows may move. */
function isReadingBefore({ parentElement: wholeList }: Element, scroller: Element) {
  const view = scroller.getBoundingClientRect();
  const atTop = document.elementFromPoint?.(view.left + view.width / 2, view.top + 30);
  return Boolean(atTop && wholeList && wholeList.compareDocumentPosition(atTop) === Node.DOCUMENT_POSITION_PRECEDING);
}

/** The rows in view, the upper ones first. */
function getVisibleRows(list: Element, scroller: Element, topFirst: boolean) {
  const view = getPageRect(scroller);
  const visibleRows: RowPosition[] = [];
  let row = topFirst ? list.firstElementChild : list.lastElementChild;
  for (; row; row = topFirst ? row.nextElementSibling : row.previousElementSibling) {
    const { top, bottom } = getPageRect(row);
    if (top >= view.bottom) break;
    if (bottom > view.top) visibleRows.push({ row, top });
  }
  return visibleRows;
}

/**
 * Scroll anchoring for browsers that lack it: keeps the visible rows in place while a list grows at its top, and while rows above
 * get their real height. A class, since only `getSnapshotBeforeUpdate` can measure before the DOM changes.
 */
export class ScrollAnchor extends Component<ScrollAnchorProps> {
  override getSnapshotBeforeUpdate(): RowPosition[] | null {
    const { isOn, topFirst } = this.props;
    const list = isOn ? this.props.list.current : null;
    const scroller = list && findScrollParent(list);
    return scroller && !isReadingBefore(list, scroller) ? getVisibleRows(list, scroller, topFirst) : null;
  }

  override componentDidUpdate(_props: ScrollAnchorProps, _state: unknown, before: RowPosition[] | null) {
    // A spacer is removed when its rows are rendered, so go by an element that is still there.
    const anchor = before?.find(({ row }) => row.isConnected);
    const scroller = anchor && findScrollParent(anchor.row);
    const moved = anchor ? getPageRect(anchor.row).top - anchor.top : 0;
    // Less than a pixel can't be seen, and on a phone the change would stop a swipe.
    if (scroller && Math.abs(moved) >= 1) scroller.scrollTop += moved;
  }

  override render() {
    return this.props.children;
  }
}

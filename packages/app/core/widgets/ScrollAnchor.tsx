import { Component, type ReactNode, type RefObject } from 'react';
import { getPageRect } from './getPageRect';
import { findScrollParent } from './onNearViewport';

interface ScrollAnchorProps {
  /** The element around the rows. */
  list: RefObject<HTMLElement | null>;
  isOn?: boolean;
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

/**
 * The rows in view, in the list's order. In an inverted list the lowest one comes first: a comment just sent stays in view when
 * others appear above it.
 */
function getVisibleRows(list: Element, scroller: Element) {
  const view = getPageRect(scroller);
  const visibleRows: RowPosition[] = [];
  for (const row of list.children) {
    const { top, bottom } = getPageRect(row);
    if (bottom > view.top && top < view.bottom) visibleRows.push({ row, top });
    else if (visibleRows.length) break;
  }
  return visibleRows;
}

/**
 * Scroll anchoring for browsers that lack it: keeps the visible rows in place while a list grows at its top, and while rows above
 * get their real height. A class, since only `getSnapshotBeforeUpdate` can measure before the DOM changes.
 */
export class ScrollAnchor extends Component<ScrollAnchorProps> {
  override getSnapshotBeforeUpdate(): RowPosition[] | null {
    const list = this.props.isOn ? this.props.list.current : null;
    const scroller = list && findScrollParent(list);
    return scroller && !isReadingBefore(list, scroller) ? getVisibleRows(list, scroller) : null;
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

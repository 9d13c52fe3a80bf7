import { useEffect, useRef } from 'react';
import { isFocusLost } from './isFocusLost';

/**
 * When the focused link is gone with its page, screen readers go on at the new page's heading. It often comes with the data,
 * later than the page. `page` is anything that changes with it, and null until the first one is there.
 */
export function useHeadingFocus(page: string | number | null) {
  const heard = useRef(page);
  useEffect(() => {
    const isFirst = heard.current === null;
    if (heard.current === page) return;
    heard.current = page;
    return isFirst ? undefined : focusHeading();
  }, [page]);
}

/** Where the focus is lost, the first of `nearer` takes it that is still there, else the page's heading as soon as it comes. */
export function focusHeading(nearer: HTMLElement[] = []) {
  const changes = new MutationObserver(look);
  function end() {
    changes.disconnect();
    document.removeEventListener('focusin', end);
  }
  function look() {
    if (isFocusLost() && ![...nearer, ...headings()].some(takeFocus)) return;
    end();
  }
  changes.observe(document.body, { childList: true, characterData: true, subtree: true });
  // Whoever has put the focus somewhere reads or types there.
  document.addEventListener('focusin', end);
  look();
  return end;
}

/** The headings that say something; a picture does so by its text. */
const headings = () =>
  [...document.querySelectorAll('h1')].filter(
    (heading) => heading.textContent.trim() || heading.querySelector('img[alt]:not([alt=""])'),
  );

/** Headings, the nearest first; and a list's rows, behind which its next page comes. */
export const findAbove = (button: HTMLElement) =>
  [...document.querySelectorAll<HTMLElement>('h1, h2, h3, #scrollWrapper > *')]
    .filter((element) => button.compareDocumentPosition(element) === Node.DOCUMENT_POSITION_PRECEDING)
    .reverse();

/** A hidden heading refuses. */
function takeFocus(heading: HTMLElement) {
  heading.tabIndex = -1;
  heading.style.outline = 'none'; // a heading can't be pressed, so it shows no focus
  heading.focus({ preventScroll: true });
  return document.activeElement === heading;
}

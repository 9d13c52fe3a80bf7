import { useEffect, useRef } from 'react';
import { isFocusLost } from './isFocusLost';

/**
 * Moves the focus to the new page's heading after a navigation, so that screen readers go on there. The heading often comes with
 * the data, later than the page. `page` is anything that changes with it, and null until the first one is there.
 */
export function useHeadingFocus(page: string | number | null) {
  const lastPage = useRef(page);
  useEffect(() => {
    const isFirst = lastPage.current === null;
    if (lastPage.current === page) return;
    lastPage.current = page;
    return isFirst ? undefined : focusHeading();
  }, [page]);
}

/** Moves a lost focus to the first of `nearer` that is still there, else to the page's heading as soon as it comes. */
export function focusHeading(nearer: HTMLElement[] = []) {
  const observer = new MutationObserver(tryFocus);
  function end() {
    observer.disconnect();
    document.removeEventListener('focusin', end);
  }
  function tryFocus() {
    if (isFocusLost() && ![...nearer, ...headings()].some(takeFocus)) return;
    end();
  }
  observer.observe(document.body, { childList: true, characterData: true, subtree: true });
  // A user who has focused something is reading or typing there.
  document.addEventListener('focusin', end);
  tryFocus();
  return end;
}

/** Headings with a text, which may be that of an image. */
const headings = () =>
  [...document.querySelectorAll('h1')].filter(
    (heading) => heading.textContent.trim() || heading.querySelector('img[alt]:not([alt=""])'),
  );

/** Headings and list rows above a button, the nearest first: the focus can go there when the button disappears. */
export const findAbove = (button: HTMLElement) =>
  [...document.querySelectorAll<HTMLElement>('h1, h2, h3, #scrollWrapper > *')]
    .filter((element) => button.compareDocumentPosition(element) === Node.DOCUMENT_POSITION_PRECEDING)
    .reverse();

/** Focuses a heading. False if that fails, as for a hidden one. */
function takeFocus(heading: HTMLElement) {
  heading.tabIndex = -1;
  heading.style.outline = 'none'; // a heading can't be pressed, so it shows no focus
  heading.focus({ preventScroll: true });
  return document.activeElement === heading;
}

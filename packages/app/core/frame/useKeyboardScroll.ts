import { type RefObject, useEffect } from 'react';

const focusable = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, summary, [tabindex="0"]';

/** Lets the keyboard scroll a page in which nothing takes the focus: the scrolling part then takes it itself. */
export function useKeyboardScroll(area: RefObject<HTMLElement | null>, scrolls: boolean) {
  // After every drawing: a list's first rows may bring the first link.
  useEffect(() => {
    const element = area.current;
    if (!element) return;
    if (scrolls && !element.querySelector(focusable)) element.tabIndex = 0;
    else element.removeAttribute('tabindex');
  });
}

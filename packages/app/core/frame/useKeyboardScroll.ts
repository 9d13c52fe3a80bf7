import { type RefObject, useEffect } from 'react';

const focusable = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, summary, [tabindex="0"]';

/** Makes a scrolling element focusable when nothing in it is, or the keyboard could not scroll it. */
export function useKeyboardScroll(area: RefObject<HTMLElement | null>, scrolls: boolean) {
  // After every render: a list's first rows may bring the first link.
  useEffect(() => {
    const element = area.current;
    if (!element) return;
    if (scrolls && !element.querySelector(focusable)) element.tabIndex = 0;
    else element.removeAttribute('tabindex');
  });
}

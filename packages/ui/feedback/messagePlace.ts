import { type RefObject, useLayoutEffect, useState } from 'react';

const mark = 'data-clear-of-messages';
const room = '--message-room';
const gap = 8;

/** Properties for a bar or sheet at the bottom of the screen that messages must not cover: they appear above it. */
export const clearOfMessages = { [mark]: '' } as const;

/** As high as the part of the page that an open message covers. */
export const messageRoom = `var(${room}, 0px)`;

/** Style for what scrolls below messages: while one is open, the end can be scrolled clear of it. */
export const endClearOfMessages = {
  '&::after': { content: '""', display: 'block', flexShrink: 0, height: messageRoom },
} as const;

/** The distance from the page's top by layout, not as drawn: a sheet that is still sliding in counts as open. */
function topOf(element: HTMLElement): number {
  const { offsetTop, offsetParent } = element;
  return offsetParent instanceof HTMLElement ? offsetTop + topOf(offsetParent) - offsetParent.scrollTop : offsetTop;
}

/** The bar or sheet at the bottom of the screen, if the message has room above it. */
function findGround(message: HTMLElement) {
  return [...document.querySelectorAll<HTMLElement>(`[${mark}]`)].findLast(
    (element) =>
      element.getClientRects().length > 0 &&
      // Leave out what is hidden, and what a dialog covers.
      !element.closest('[aria-hidden=true]') &&
      topOf(element) >= message.offsetHeight + 2 * gap,
  );
}

/** Style that keeps an open message above what stands at the bottom of the screen. */
export function useMessagePlace(message: RefObject<HTMLElement | null>, isOpen: boolean) {
  const [top, setTop] = useState<number>();

  useLayoutEffect(() => {
    const element = message.current;
    if (!element || !isOpen || typeof ResizeObserver === 'undefined') return;
    const page = document.documentElement;
    let ground: HTMLElement | undefined;
    let frame = 0;

    const place = () => {
      const next = findGround(element);
      if (next !== ground) {
        if (ground) sizes.unobserve(ground);
        if (next) sizes.observe(next);
        ground = next;
      }
      setTop(next && topOf(next) - gap);
      // Above a sheet, the message only covers parts of the page that can't be used anyway.
      const covers = !next?.matches('[role=dialog]');
      page.style.setProperty(room, `${covers ? element.offsetHeight + 2 * gap : 0}px`);
    };
    const placeSoon = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(place);
    };

    const sizes = new ResizeObserver(placeSoon);
    sizes.observe(element);
    // The message may stay while pages, sheets and dialogs come and go, so its place has to follow them.
    const changes = new MutationObserver(placeSoon);
    changes.observe(document.body, { childList: true, subtree: true, attributeFilter: [mark, 'aria-hidden'] });
    window.addEventListener('resize', placeSoon);
    place();
    return () => {
      cancelAnimationFrame(frame);
      sizes.disconnect();
      changes.disconnect();
      window.removeEventListener('resize', placeSoon);
      page.style.removeProperty(room);
    };
  }, [message, isOpen]);

  return top === undefined ? undefined : ({ top, bottom: 'auto', translate: '0 -100%' } as const);
}

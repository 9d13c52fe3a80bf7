import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import type { ScrollArea } from '~/core/frame/BaseLayout';

const userInputEvents = ['wheel', 'touchmove', 'pointerdown', 'keydown'];
const nearEnd = 50;

/**
 * Whether to offer a jump to the unread comments: until the fan jumps or scrolls to the end (the page's own scrolling
 * doesn't count). Where everything is in view, there is nowhere to jump to.
 */
export function useJumpButton(area: RefObject<ScrollArea | null>, hasUnread: boolean) {
  const [isDone, setIsDone] = useState(false);
  const [isScrollable, setIsScrollable] = useState(false);
  const isOffered = hasUnread && isScrollable && !isDone;

  // After every render, since each may bring comments.
  useLayoutEffect(() => {
    const element = area.current?.ref.current;
    if (hasUnread && element) setIsScrollable(element.scrollHeight > element.clientHeight);
  });

  useEffect(() => {
    const element = area.current?.ref.current;
    if (!element || !isOffered) return;
    const listening = new AbortController();
    const { signal } = listening;
    let hasUserInput = false;
    const onUserInput = () => {
      hasUserInput = true;
    };
    for (const name of userInputEvents) element.addEventListener(name, onUserInput, { signal, passive: true });
    element.addEventListener(
      'scroll',
      () => {
        if (hasUserInput && element.scrollHeight <= element.clientHeight + element.scrollTop + nearEnd) setIsDone(true);
      },
      { signal },
    );
    return () => listening.abort();
  }, [area, isOffered]);

  return { isOffered, onJump: () => setIsDone(true) };
}

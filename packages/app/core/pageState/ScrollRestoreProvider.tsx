import { createContext, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { subscribeToLocation } from '../router/location';
import { restoreScroll } from './restoreScroll';

/** Written to directly: a change redraws nothing. */
interface ScrollRestoreState {
  contents: { pathname: string; value: number }[];
  /** By page: how far each strip on it is scrolled sideways. */
  strips: Map<string, Map<string, number>>;
  /** The page that comes next was left before, and the user expects to find it as it was. */
  isBack: boolean;
}

const ScrollRestoreContext = createContext<ScrollRestoreState>({ contents: [], strips: new Map(), isBack: false });

export function ScrollRestoreProvider({ children }: { children: ReactNode }) {
  const [state] = useState<ScrollRestoreState>(() => ({ contents: [], strips: new Map(), isBack: false }));

  useEffect(
    () =>
      // The browser's own button and the phone's gesture are ways back as well.
      subscribeToLocation((movement) => {
        if (movement === 'replace') return;
        state.isBack = movement === 'back';
        if (!state.isBack) state.strips.delete(window.location.pathname);
      }),
    [state],
  );
  return <ScrollRestoreContext value={state}>{children}</ScrollRestoreContext>;
}

export const useScrollRestoreState = () => useContext(ScrollRestoreContext);

const farDown = 100_000;

/** Give `ref` to the page's scrolling element: Back finds it where it was, every other way at its start. */
export function useScrollRestore(pathname: string, scrollToBottom = false) {
  const ref = useRef<HTMLDivElement>(null);
  const isUsed = useRef(false);
  const state = useScrollRestoreState();

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const start = scrollToBottom ? farDown : 0;
    const known = state.contents.find((content) => content.pathname === pathname);
    const kept = known ?? { pathname, value: start };
    if (!known) state.contents.push(kept);

    const offset = state.isBack ? kept.value : start;
    state.isBack = false;
    // A new page is at its top already, and setting its offset would force an early layout.
    const held = offset > 0 || isUsed.current ? restoreScroll(element, offset) : undefined;
    isUsed.current = true;

    const remember = () => {
      // While the page is still growing, it can't be scrolled as far as the user had left it.
      if (!held?.waits()) kept.value = element.scrollTop;
    };
    element.addEventListener('scroll', remember);
    return () => {
      held?.release();
      element.removeEventListener('scroll', remember);
    };
  }, [pathname, scrollToBottom, state]);

  return { ref };
}

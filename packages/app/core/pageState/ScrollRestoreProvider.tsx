import { createContext, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { subscribeToLocation } from '../router/location';
import { restoreScroll } from './restoreScroll';

/** The scroll positions of pages. Mutated directly: a change renders nothing. */
interface ScrollRestoreState {
  contents: { pathname: string; value: number }[];
  /** By page: the horizontal scroll position of each list on it. */
  strips: Map<string, Map<string, number>>;
  /** The next page is reached by Back, so that its positions are to be restored. */
  isBack: boolean;
}

const ScrollRestoreContext = createContext<ScrollRestoreState>({ contents: [], strips: new Map(), isBack: false });

/** Remembers the scroll positions of the pages in it. */
export function ScrollRestoreProvider({ children }: { children: ReactNode }) {
  const [state] = useState<ScrollRestoreState>(() => ({ contents: [], strips: new Map(), isBack: false }));

  useEffect(
    () =>
      // The browser's back button and the phone's gesture count as Back, too.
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

/** Restores a page's scroll position on Back; any other navigation begins at the start. Give `ref` to the scrolling element. */
export function useScrollRestore(pathname: string, scrollToBottom = false) {
  const ref = useRef<HTMLDivElement>(null);
  const shown = useRef<string>(undefined);
  const state = useScrollRestoreState();

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const start = scrollToBottom ? farDown : 0;
    const known = state.contents.find((content) => content.pathname === pathname);
    const kept = known ?? { pathname, value: start };
    if (!known) state.contents.push(kept);

    // Effects run again where a page stays: it keeps its position.
    const offset = state.isBack || shown.current === pathname ? kept.value : start;
    state.isBack = false;
    kept.value = offset;
    // A new page is at its top already, and setting its offset would force an early layout.
    const restoring = offset > 0 || shown.current ? restoreScroll(element, offset) : undefined;
    shown.current = pathname;

    const remember = () => {
      // While the page is still growing, it can't be scrolled as far as the user had left it.
      if (!restoring?.isWaiting()) kept.value = element.scrollTop;
    };
    element.addEventListener('scroll', remember);
    return () => {
      restoring?.release();
      element.removeEventListener('scroll', remember);
    };
  }, [pathname, scrollToBottom, state]);

  return { ref };
}

import { useEffect } from 'react';
import { matchRoute, type PlacedRoute } from './routeSet';
import { getScreen, type ScreenName } from './screenLoader';
import { whenPageStands } from './whenPageStands';

/** By then a page has asked for its own data and pictures. */
const untilDrawn = 2500;
/** A bundle that arrives also runs: between two of them a slow phone answers taps. */
const pause = 400;

/**
 * The bundles of the screens that a page leads to come while the user looks at it, after all of its own. Where that was too late, or data is
 * dear, a link's bundle is on its way from the moment the finger goes down.
 */
export function usePrefetch(routes: readonly PlacedRoute[], page: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has links of its own
  useEffect(() => {
    const screenOf = ({ origin, pathname }: HTMLAnchorElement) =>
      origin === window.location.origin ? matchRoute(routes, pathname)?.route.screen : undefined;
    const prefetch = (screen: ScreenName | undefined, isAhead = false) => screen && getScreen(screen).prefetch(isAhead);

    function onTouch({ target }: PointerEvent) {
      const link = target instanceof Element ? target.closest('a') : null;
      if (link) prefetch(screenOf(link));
    }
    document.addEventListener('pointerdown', onTouch);

    let timer: ReturnType<typeof setTimeout>;
    const stopWaiting = whenPageStands(() => {
      if ((navigator as { connection?: { saveData?: boolean } }).connection?.saveData) return;
      // A long list leads to one screen many times.
      const screens = [...new Set([...document.querySelectorAll<HTMLAnchorElement>('a[href]')].map(screenOf))];
      function prefetchNext() {
        if (!screens.length) return;
        prefetch(screens.shift(), true);
        timer = setTimeout(prefetchNext, pause);
      }
      prefetchNext();
    }, untilDrawn);

    return () => {
      document.removeEventListener('pointerdown', onTouch);
      stopWaiting();
      clearTimeout(timer);
    };
  }, [routes, page]);
}

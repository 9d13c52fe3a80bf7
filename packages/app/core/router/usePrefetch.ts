import { useEffect } from 'react';
import { matchRoute, type PlacedRoute } from './routeSet';
import { getScreen } from './screenLoader';

/** By then a page has asked for its own data and pictures, and its list stands. */
const untilDrawn = 2500;
/** A bundle that arrives also runs: between two of them a slow phone answers taps. */
const pause = 400;

/**
 * The bundles of the screens that a page leads to come while the user looks at it. Where that was too late, or data is
 * dear, a link's bundle is on its way from the moment the finger goes down.
 */
export function usePrefetch(routes: readonly PlacedRoute[], page: unknown) {
  useEffect(() => {
    const prefetch = (pathname: string) => {
      const match = matchRoute(routes, pathname);
      if (match) getScreen(match.route.screen)?.prefetch();
    };
    const isOurs = ({ origin }: HTMLAnchorElement) => origin === window.location.origin;

    function onTouch({ target }: PointerEvent) {
      const link = target instanceof Element ? target.closest('a') : null;
      if (link && isOurs(link)) prefetch(link.pathname);
    }
    document.addEventListener('pointerdown', onTouch);

    let timer = setTimeout(() => {
      if ((navigator as { connection?: { saveData?: boolean } }).connection?.saveData) return;
      const links = [...document.querySelectorAll<HTMLAnchorElement>('a[href]')].filter(isOurs);
      const paths = [...new Set(links.map(({ pathname }) => pathname))];
      function prefetchNext() {
        const path = paths.shift();
        if (!path) return;
        prefetch(path);
        timer = setTimeout(prefetchNext, pause);
      }
      prefetchNext();
    }, untilDrawn);

    return () => {
      document.removeEventListener('pointerdown', onTouch);
      clearTimeout(timer);
    };
  }, [routes, page]);
}

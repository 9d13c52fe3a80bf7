import { useEffect } from 'react';
import { getScreen } from '~/core/frame/screenLoader';
import { isInHiddenTab } from '~/core/router/isInHiddenTab';
import { matchRoute, type ResolvedRoute, type ScreenName } from '~/core/router/routeSet';

/** In milliseconds. By then most pages have loaded their own data and images. */
const prefetchDelay = 5000;
/** In milliseconds. Each bundle runs when it arrives, which blocks slow phones: in between they can respond to taps. */
const pause = 400;

/**
 * Prefetches the bundles of the screens to which a page links, a few seconds after it has opened. If that is too late, or the
 * user saves data, a link's bundle is loaded on `pointerdown`.
 */
export function usePrefetch(routes: readonly ResolvedRoute[], page: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has links of its own
  useEffect(() => {
    const screenOf = ({ origin, pathname }: HTMLAnchorElement) =>
      origin === window.location.origin ? matchRoute(routes, pathname)?.route.screen : undefined;
    const prefetch = (screen: ScreenName | undefined) => screen && getScreen(screen).prefetch();

    function onTouch({ target }: PointerEvent) {
      const link = target instanceof Element ? target.closest('a') : null;
      if (link) prefetch(screenOf(link));
    }
    document.addEventListener('pointerdown', onTouch);

    let timer = setTimeout(() => {
      if ((navigator as { connection?: { saveData?: boolean } }).connection?.saveData) return;
      // A long list leads to one screen many times.
      const links = [...document.querySelectorAll<HTMLAnchorElement>('a[href]')].filter((link) => !isInHiddenTab(link));
      const screens = [...new Set(links.map(screenOf))];
      function prefetchNext() {
        if (!screens.length) return;
        prefetch(screens.shift());
        timer = setTimeout(prefetchNext, pause);
      }
      prefetchNext();
    }, prefetchDelay);

    return () => {
      document.removeEventListener('pointerdown', onTouch);
      clearTimeout(timer);
    };
  }, [routes, page]);
}

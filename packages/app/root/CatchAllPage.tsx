import { Suspense } from 'react';
import { loadFirebase } from '~/core/auth/loadFirebase';
import { startNeedsUser } from '~/core/auth/signedInFlag';
import { createLazyScreen, type LazyScreen } from '~/core/frame/createLazyScreen';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

/** Pages to which a web server sends people when it can't answer. They need neither a session nor the router. */
const staticPages: Partial<Record<string, LazyScreen>> = {
  '/404': createLazyScreen(() => import('~/core/frame/NotFoundWebPage'), 'NotFoundWebPage'),
  '/500': createLazyScreen(() => import('~/core/frame/StaticServerErrorPage'), 'StaticServerErrorPage'),
};

/** The identity SDK comes along when the first screen depends on who is signed in. */
const loadRouter = async () => {
  const [router] = await Promise.all([import('./AppRouter'), startNeedsUser() && loadFirebase()]);
  return router;
};

const page = staticPages[window.location.pathname] ?? createLazyScreen(loadRouter, 'AppRouter');
// Load it now, while the start goes on.
page.prefetch();

/**
 * The page of every address. Nearly always the router chooses what it shows; a failure of the router ends here like any
 * screen's.
 */
export function CatchAllPage() {
  return (
    <ScreenErrorBoundary>
      <Suspense fallback={null}>
        <page.Screen />
      </Suspense>
    </ScreenErrorBoundary>
  );
}

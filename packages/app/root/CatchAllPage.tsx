import { Suspense } from 'react';
import { loadFirebase } from '~/core/auth/loadFirebase';
import { startNeedsUser } from '~/core/auth/signedInFlag';
import { createLazyScreen, type LazyScreen } from '~/core/frame/createLazyScreen';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

/** Error pages to which a web server redirects when it can't answer. They need neither a session nor the router. */
const staticPages: Partial<Record<string, LazyScreen>> = {
  '/404': createLazyScreen(() => import('~/core/frame/NotFoundWebPage'), 'NotFoundWebPage'),
  '/500': createLazyScreen(() => import('~/core/frame/ServerErrorPage'), 'ServerErrorPage'),
};

/** Loads the identity SDK too, if the first screen depends on who is signed in. */
const loadRouter = async () => {
  const [router] = await Promise.all([import('./AppRouter'), startNeedsUser() && loadFirebase()]);
  return router;
};

const page = staticPages[window.location.pathname] ?? createLazyScreen(loadRouter, 'AppRouter');
// Prefetch it while the start goes on.
page.prefetch();

/**
 * The outermost component of every page: the router, or one of the static error pages. Its error boundary also catches what the
 * router throws.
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

import { Suspense } from 'react';
import { startNeedsUser } from '../auth/signInNote';
import { loadFirebase } from '../start/loadFirebase';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

/** Pages that a web server sends people to when it has nothing else for them; they need no session and no router. */
const staticPages: Partial<Record<string, LazyScreen>> = {
  '/404': createLazyScreen(() => import('../frame/NotFoundWebPage'), 'NotFoundWebPage'),
  '/500': createLazyScreen(() => import('../frame/StaticServerErrorPage'), 'StaticServerErrorPage'),
};

/** Where the first screen depends on who is signed in, there is nothing to draw without the SDK that knows. */
const loadRouter = async () => {
  const [router] = await Promise.all([import('./AppRouter'), startNeedsUser() && loadFirebase()]);
  return router;
};

const page = staticPages[window.location.pathname] ?? createLazyScreen(loadRouter, 'AppRouter');
// Side by side with the first steps of the start, not after them.
page.prefetch();

/** The page of every address: what it shows is nearly always the router's choice, which may fail as any screen may. */
export function CatchAllPage() {
  return (
    <ScreenErrorBoundary>
      <Suspense fallback={null}>
        <page.Screen />
      </Suspense>
    </ScreenErrorBoundary>
  );
}

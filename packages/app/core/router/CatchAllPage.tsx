import { Suspense } from 'react';
import { createLazyScreen } from './createLazyScreen';

const router = createLazyScreen(() => import('./AppRouter'), 'AppRouter');
// Side by side with the first steps of the start, not after them.
router.prefetch();

/** The page of every address: what it shows is the router's choice. */
export function CatchAllPage() {
  return (
    <Suspense fallback={null}>
      <router.Screen />
    </Suspense>
  );
}

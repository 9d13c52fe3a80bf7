import { useEffect } from 'react';
import type { LazyScreen } from '~/core/frame/createLazyScreen';
import { TabContent } from './TabContent';

/** In milliseconds. By then the first tab has loaded, except on the slowest connections. */
const prefetchDelay = 5000;

/** The pages behind a bottom bar, each with a bundle of its own. `shown` are the tabs that this build's bar has. */
export function createTabNavigation<Tab extends string>(screens: Partial<Record<Tab, LazyScreen>>, shown: readonly Tab[]) {
  // Loads the URL's tab in parallel with the bar, not after it.
  const [first] = window.location.pathname.split('/').slice(-1);
  screens[first as Tab]?.prefetch();

  return function TabNavigation() {
    // The bar's other tabs are the likeliest next taps.
    useEffect(() => {
      const timer = setTimeout(() => shown.forEach((tab) => screens[tab]?.prefetch()), prefetchDelay);
      return () => clearTimeout(timer);
    }, []);

    return <TabContent components={screens} />;
  };
}

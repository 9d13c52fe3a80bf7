import { useEffect } from 'react';
import type { ArtistTab } from '~/core/config/AppManifest';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { artistTabs } from './artistTabs';
import { TabContent } from './TabContent';

const untilDrawn = 2000;

// The tab of the address comes side by side with the bar, not after it.
const [first] = window.location.pathname.split('/').slice(-1);
artistTabs[first as ArtistTab]?.prefetch();

/** The artist's pages behind the bottom bar, each with a bundle of its own. */
export function ArtistNavigationContainer() {
  useEffect(() => {
    // The bar's other tabs are the likeliest next taps.
    const timer = window.setTimeout(() => EnvironmentConfig.artistTabs.forEach((tab) => artistTabs[tab]?.prefetch()), untilDrawn);
    return () => window.clearTimeout(timer);
  }, []);

  return <TabContent components={artistTabs} />;
}

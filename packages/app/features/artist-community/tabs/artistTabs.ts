import type { ArtistTab } from '~/core/config/AppManifest';
import type { LazyScreen } from '~/core/router/createLazyScreen';

/** Where the screen of each tab lives: `store: createLazyScreen(() => import('../ArtistStore/ArtistStoreTab'), 'ArtistStoreTab')`. */
export const artistTabs: Partial<Record<ArtistTab, LazyScreen>> = {};

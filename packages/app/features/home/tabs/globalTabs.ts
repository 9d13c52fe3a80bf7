import type { GlobalTab } from '~/core/config/AppManifest';
import { createLazyScreen, type LazyScreen } from '~/core/frame/createLazyScreen';

/** Where the screen of each global tab lives. */
export const globalTabs: Record<GlobalTab, LazyScreen> = {
  home: createLazyScreen(() => import('../GlobalHome/GlobalHomeView'), 'GlobalHomeContainer'),
  artist: createLazyScreen(() => import('../GlobalArtist/GlobalArtistView'), 'GlobalArtistContainer'),
  events: createLazyScreen(() => import('~/features/campaigns/GlobalEvents/GlobalEventsView'), 'GlobalEventsContainer'),
  myCollections: createLazyScreen(
    () => import('~/features/collections/GlobalCollections/GlobalCollectionsView'),
    'GlobalCollectionsTab',
  ),
  notifications: createLazyScreen(
    () => import('~/features/notifications/Notifications/NotificationsView'),
    'NotificationsContainer',
  ),
  myProfile: createLazyScreen(() => import('~/features/profiles/MyProfile/MyProfileView'), 'MyProfileContainer'),
};

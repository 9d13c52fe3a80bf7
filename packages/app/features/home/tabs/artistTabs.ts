import type { ArtistTab } from '~/core/config/AppManifest';
import { createLazyScreen, type LazyScreen } from '~/core/frame/createLazyScreen';

/** Where the screen of each tab lives; the fan's own items have a page of their own. */
export const artistTabs: Record<Exclude<ArtistTab, 'ownedItems'>, LazyScreen> = {
  home: createLazyScreen(() => import('../ArtistTop/ArtistTopView'), 'ArtistTopTab'),
  gachas: createLazyScreen(() => import('~/features/gachas/ArtistGachas/ArtistGachasView'), 'ArtistGachasTab'),
  collections: createLazyScreen(
    () => import('~/features/collections/ArtistCollections/ArtistCollectionsView'),
    'ArtistCollectionsTab',
  ),
  store: createLazyScreen(() => import('~/features/store/ArtistStore/ArtistStoreView'), 'ArtistStoreTab'),
  missions: createLazyScreen(() => import('~/features/missions/ArtistMissions/ArtistMissionsView'), 'ArtistMissionsTab'),
  trade: createLazyScreen(() => import('~/features/trades/ArtistTrade/ArtistTradeView'), 'ArtistTradeTab'),
  posts: createLazyScreen(() => import('~/features/posts/ArtistPosts/ArtistPostsView'), 'ArtistPostsContainer'),
  threads: createLazyScreen(() => import('~/features/threads/ArtistThreads/ArtistThreadsView'), 'ArtistThreadsTab'),
  notifications: createLazyScreen(
    () => import('~/features/notifications/Notifications/NotificationsView'),
    'NotificationsContainer',
  ),
  myProfile: createLazyScreen(() => import('~/features/profiles/MyProfile/MyProfileView'), 'MyProfileContainer'),
};

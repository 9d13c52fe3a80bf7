import type { ArtistTab } from '~/core/config/AppManifest';
import { createLazyScreen, type LazyScreen } from '~/core/router/createLazyScreen';

/** Where the screen of each tab lives; the fan's own items have a page of their own. */
export const artistTabs: Record<Exclude<ArtistTab, 'ownedItems'>, LazyScreen> = {
  home: createLazyScreen(() => import('~/features/artist-community/ArtistTop/ArtistTopView'), 'ArtistTopTab'),
  gachas: createLazyScreen(() => import('~/features/gacha-store-wallet/ArtistGachas/ArtistGachasView'), 'ArtistGachasTab'),
  collections: createLazyScreen(() => import('~/features/items/ArtistCollections/ArtistCollectionsView'), 'ArtistCollectionsTab'),
  store: createLazyScreen(() => import('~/features/gacha-store-wallet/ArtistStore/ArtistStoreView'), 'ArtistStoreTab'),
  missions: createLazyScreen(() => import('~/features/trade-events/ArtistMissions/ArtistMissionsView'), 'ArtistMissionsTab'),
  trade: createLazyScreen(() => import('~/features/trade-events/ArtistTrade/ArtistTradeView'), 'ArtistTradeTab'),
  posts: createLazyScreen(() => import('../ArtistPosts/ArtistPostsView'), 'ArtistPostsContainer'),
  threads: createLazyScreen(() => import('../ArtistThreads/ArtistThreadsView'), 'ArtistThreadsTab'),
  notifications: createLazyScreen(() => import('../Notifications/NotificationsView'), 'NotificationsContainer'),
  myProfile: createLazyScreen(() => import('../MyProfile/MyProfileView'), 'MyProfileContainer'),
};

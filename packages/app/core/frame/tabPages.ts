import type { ArtistTab, GlobalTab } from '../config/AppManifest';
import type { RouteKey } from '../router/routeTable';

/** Where the tabs of an artist's pages lead. */
export const artistTabPages: Record<ArtistTab, RouteKey> = {
  home: 'ArtistTop',
  collections: 'ArtistCollections',
  gachas: 'ArtistGachaDetailLatest',
  missions: 'ArtistMissions',
  trade: 'ArtistTrade',
  notifications: 'Notifications',
  myProfile: 'MyProfile',
  posts: 'ArtistPosts',
  threads: 'ArtistThreads',
  store: 'ArtistStore',
  ownedItems: 'MyOwnedItems',
};

/** Where the tabs of the pages without an artist lead. */
export const globalTabPages: Record<GlobalTab, RouteKey> = {
  home: 'GlobalHome',
  events: 'GlobalEvents',
  notifications: 'Notifications',
  myProfile: 'MyProfile',
  myCollections: 'GlobalCollections',
  artist: 'GlobalArtist',
};

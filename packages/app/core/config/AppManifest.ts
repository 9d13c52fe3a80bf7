/** Switches one feature family on or off for a whole build. */
export interface ModuleFlags {
  tutorial: boolean;
  trade: boolean;
  membership: boolean;
  thread: boolean;
  prepaidPoint: boolean;
  gacha: boolean;
  nft: boolean;
  liveStream: boolean;
  item: boolean;
  store: boolean;
  event: boolean;
  campaign: boolean;
}

export type ApplicationType = 'standalone' | 'organization';

export type GlobalTab = 'home' | 'events' | 'notifications' | 'myProfile' | 'myCollections' | 'artist';

export type ArtistTab =
  | 'home'
  | 'collections'
  | 'gachas'
  | 'missions'
  | 'trade'
  | 'notifications'
  | 'myProfile'
  | 'posts'
  | 'threads'
  | 'store'
  | 'ownedItems';

/** What distinguishes one tenant's build from another's. Only `EnvironmentConfig` reads it. */
export interface AppManifest {
  theme: { dark: boolean };
  appName: string;
  /** Version of this manifest; no code reads it. */
  version: string;
  /** The application's id at the live-update service of the phones; no code reads it. */
  ionicAppId?: string;
  applicationKey?: string;
  applicationType?: ApplicationType;
  languages: readonly string[];
  ios?: { bundleId?: string; appId?: string };
  android: { bundleId?: string; appId?: string };
  /** Whether fans may use the production build in a browser. */
  web: boolean;
  custom: {
    modules: ModuleFlags;
    /** Pictures, relative to the tenant's folder of the file storage. */
    tutorials?: readonly string[];
    globalTabs?: readonly GlobalTab[];
    artistTabs?: readonly ArtistTab[];
  };
  deeplinkUrl?: string;
  helpUrl?: string;
  storagePath: string;
  dynamicLinkPrefix?: string;
}

import type commonTexts from '../../locales/ja/common.json';
import type { Language } from '../../locales/languages.ts';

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

/** The tenant's own texts, which take the place of those in the table `common`. */
export interface TenantTexts extends Partial<typeof commonTexts> {
  /** The site's name and description, as search engines and shared links show them. */
  metaTitle: string;
  metaDescription: string;
}

/** What distinguishes one tenant's build from another's. Only `EnvironmentConfig` reads it, and the translations its `texts`. */
export interface AppManifest {
  theme: { dark: boolean };
  appName: string;
  /** Version of this manifest; no code reads it. */
  version: string;
  /**
   * The tenant's name below the icon of the installed page, in the remote configuration, in analytics and crash reports, and in the
   * path of the image for shared links.
   */
  applicationKey?: string;
  /** One artist, or several; several when left out. */
  applicationType?: ApplicationType;
  /** No code reads it: every build speaks every language. */
  languages: readonly Language[];
  texts: Record<Language, TenantTexts>;
  /** The names under which the phones' stores know the application. */
  ios?: { bundleId?: string };
  android: { bundleId?: string; appId?: string };
  /** Whether fans may use the production build in a browser. */
  web: boolean;
  custom: {
    modules: ModuleFlags;
    /** Images, relative to the tenant's folder of the file storage. */
    tutorials?: readonly string[];
    /** Tabs of the bottom bar, in builds with several artists. */
    globalTabs?: readonly GlobalTab[];
    /** Tabs of the bottom bar on an artist's pages. */
    artistTabs?: readonly ArtistTab[];
  };
  /** The tenant's folder below "apps/" in the file storage, and the one in `tenants/` that its images come from. */
  storagePath: string;
  /** What the tenant's short-link domain begins with. */
  dynamicLinkPrefix?: string;
}

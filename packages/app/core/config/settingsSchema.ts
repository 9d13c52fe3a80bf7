/*
 * Describes a deployment's settings as one nested record and derives from it the type that a
 * filled-in set must have. A leaf is either a bare note or a note with rules, and other objects
 * are groups of leaves. `satisfies` holds the record to `SettingsSchema`, while `as const` keeps
 * its literals, from which `OptionalIn` and `Filled` tell what may be left out. Of the rules, only
 * `isOptional` changes the type; the rest are plain data that nothing here enforces. The imported
 * types tie `isNeeded` and `usedBy` to names that the manifest knows.
 */
import type { ApplicationType, ModuleFlags } from './AppManifest';

/** Validation rules for a setting that can't be just any text. */
export interface SettingRules {
  /**
   * The one required member, and what `Filled` goes by to tell a setting from a group: an object
   * with a `note` text counts as a setting if its other members fit these rules. A group must
   * therefore hold no setting called `note`, or the whole group could become a single string in
   * `Settings`.
   */
  note: string;
  /** A URL: of a "server" that gets requests, of a WebSocket for "events", or of a "page" to open. */
  address?: 'server' | 'events' | 'page';
  /** How the URL has to end, since others are appended to it as they are. */
  ends?: 'with "/"' | 'without "/"';
  /** A host name alone. */
  isHost?: true;
  /** Paths that begin with "/" are appended to this URL. */
  getsPath?: true;
  /** Required for every tenant, or only for this application type; others may be empty. */
  isNeeded?: true | ApplicationType;
  /** The page's own host must not get what is sent there. */
  neverOwnHost?: true;
  /** Each of these modules needs it, or "pages" that every tenant has … */
  usedBy?: 'pages' | readonly (keyof ModuleFlags)[];
  /** … but only on this platform, or where there are "phones alone". */
  on?: 'web' | 'ios' | 'android' | 'phones alone';
  /** May be missing altogether, which is the same as empty. */
  isOptional?: true;
}

/**
 * `as const` matters here, since the one around the record doesn't reach into what a function
 * returns. Without it `isOptional` would widen to boolean, and `OptionalIn` would no longer find
 * these pages; `address` would widen to string and fail the check by `satisfies`. An empty page
 * counts like a missing one, because `helpPageUrl` falls back with `||`.
 */
const helpPage = (topic: string) =>
  ({ note: `help page on ${topic}; missing: \`helpUrl\``, address: 'page', isOptional: true }) as const;

/** What fans pay for with money. */
const paid = ['prepaidPoint', 'membership'] as const;
/**
 * `as const` keeps "nft" a literal, so that `usedBy` can compare it with the keys of
 * `ModuleFlags`. A plain array would be of type string[], which `satisfies` rejects.
 */
const wallets = ['nft'] as const;

/**
 * Every setting of a deployment with what it is for. The type `Settings` and the build's checks (`scripts/settings.ts`) follow
 * from this record. An address that begins with "/" lies on the page's own origin; in the phones' shells there is nothing.
 * What to switch on at the services is in `docs/services.md`.
 */
export const settingsSchema = {
  artistId: { note: 'user id of the artist whom a build for one artist belongs to', isNeeded: 'standalone' },
  organizationId: { note: "id of the tenant's organization", isNeeded: true },
  ionicAppId: { note: "the application's id at the shell's live-update service; no code reads it", isOptional: true },
  appStoreId: {
    note: "the application's numeric id in the iOS store, where fans with too old a version are sent",
    usedBy: 'pages',
    on: 'ios',
  },
  domain: { note: "the tenant's web host name, without scheme", isHost: true, isNeeded: true },
  deeplinkUrl: {
    note: 'scheme and host of the addresses that open screens of the application, without "/" at the end',
    address: 'server',
    ends: 'without "/"',
  },
  coreApiUrl: { note: 'GraphQL endpoint for queries and mutations', address: 'server', isNeeded: true },
  coreApiSubscriptionUrl: {
    note: 'GraphQL endpoint for subscriptions (WebSocket)',
    address: 'events',
    usedBy: ['liveStream'],
  },
  storageUrl: { note: 'base address of the file storage, ending in "/"', address: 'server', ends: 'with "/"', isNeeded: true },
  functionsEndpoint: { note: "base address of the back end's HTTP functions", address: 'server', getsPath: true },
  crashReportDsn: { note: 'project address at the crash-report service; empty: nothing is reported', address: 'server' },
  firebase: {
    appId: 'app id at the authentication and analytics service',
    projectId: { note: 'project name there', isNeeded: true },
    apiKey: { note: 'web API key there', isNeeded: true },
    senderId: 'messaging sender id there',
    measurementId: 'measurement id there',
    storageBucket: {
      note: 'name of the storage\'s bucket, as its console shows it; missing: `projectId` and ".appspot.com"',
      isHost: true,
      isOptional: true,
    },
    authDomain: {
      note: 'host that answers "/__/auth/" and "/__/firebase/"; missing: the service\'s own',
      isHost: true,
      isOptional: true,
    },
  },
  stripeApiKey: {
    note: 'publishable key of the card-payment service',
    usedBy: paid,
    on: 'web',
  },
  cardPaymentUrl: {
    note: 'API root of the card-payment service: "https://api.stripe.com/v1"',
    address: 'server',
    getsPath: true,
    neverOwnHost: true,
    usedBy: paid,
    on: 'web',
  },
  revenueCatApiKey: {
    ios: { note: 'public SDK key of the in-app purchase service for iOS', usedBy: paid, on: 'ios' },
    android: { note: 'the same key for Android', usedBy: paid, on: 'android' },
  },
  googleMapApiKey: 'key of the map service',
  googleMapApiUrl: {
    note: 'origin of the map service\'s script, without its path: "https://maps.googleapis.com"',
    address: 'server',
    getsPath: true,
  },
  videoPlayerUrl: {
    note: 'address of a page of the company\'s own that plays a film of the video-sharing service, up to where the film\'s id follows; it posts {type: "play"} as playback starts, and stops at {type: "pause"}',
    address: 'page',
    usedBy: 'pages',
  },
  videoSiteHosts: {
    main: 'the video-sharing service\'s host, without "www."',
    short: 'host of its short links',
  },
  theoPlayerLibraryLocation: {
    note: 'base address of the video player library; no code reads it',
    address: 'server',
    isOptional: true,
  },
  agoraAppId: { note: 'app id of the real-time video service', usedBy: ['liveStream'] },
  intercomAppId: 'app id of the support chat; empty: no chat, and `contactPageUrl` opens in its place',
  abyssaleApiKey: 'key of the image-generation service; empty: none is sent',
  abyssaleApiUrl: {
    note: 'API root of the image-generation service, "https://api.abyssale.com/", or of what stands before it; ending in "/"',
    address: 'server',
    ends: 'with "/"',
  },
  algoliaAppId: { note: 'application id at the search service', isNeeded: true },
  algoliaApiKey: { note: 'search-only key there', isNeeded: true },
  algoliaUrl: { note: 'address of the search service; empty: its own hosts', address: 'server' },
  dynamicLinkUrl: {
    note: 'address of the company\'s own that opens the application or leads to its store, without "/" at the end; tenants without a browser version lead there',
    address: 'page',
    getsPath: true,
    usedBy: 'pages',
    on: 'phones alone',
  },
  dynamicLinkDomain: "what follows the tenant's prefix in its short-link domain",
  dynamicLinkApiUrl: {
    note: 'API root of a short-link service; empty: pages are shared by their own addresses',
    address: 'server',
    getsPath: true,
  },
  dynamicLinkWebApiKey: 'key of the short-link service',
  reportFormUrl: {
    note: 'prefilled-link address of the outside report form, with its own query',
    address: 'page',
    usedBy: 'pages',
  },
  reportFormEntryIds: {
    email: 'entry id of the report form',
    contentType: 'entry id of the report form',
    contentId: 'entry id of the report form',
    userId: 'entry id of the report form',
    accountId: 'entry id of the report form',
  },
  legalDocumentUrls: {
    termsOfService: { note: 'address of the terms of service', address: 'page', usedBy: 'pages' },
    privacyPolicy: { note: 'address of the privacy policy', address: 'page', usedBy: 'pages' },
    companyProfile: { note: 'address of the company profile', address: 'page', usedBy: 'pages' },
  },
  legalLinkBaseUrl: {
    note: 'base address of the legal pages "terms" and "privacy_policy", ending in "/"',
    address: 'page',
    ends: 'with "/"',
    usedBy: 'pages',
  },
  helpUrl: { note: "address of the tenant's help centre", address: 'page', usedBy: 'pages' },
  helpPages: {
    appHelp: helpPage('the application'),
    ranking: helpPage('rankings'),
    thread: helpPage('how to behave in the community'),
    liveStream: helpPage('how to behave in live streams'),
    item: helpPage('items'),
    ownedItemDetail: helpPage('items that a fan owns'),
    serialNumber: helpPage('serial numbers'),
    howToIssueNft: helpPage('NFTs'),
    createCryptoWallet: helpPage('crypto wallets'),
    wageSettlementMethod: helpPage('paying, as the law on funds settlement wants it'),
    specifiedCommercialTransactionLaw: helpPage('the seller, as the law on commercial transactions wants it'),
  },
  bugReportFormUrl: { note: 'address of the form for reporting faults', address: 'page' },
  contactPageUrl: {
    note: 'address of the page where artists reach the operator, and fans too if there is no support chat',
    address: 'page',
    usedBy: 'pages',
  },
  bankListUrl: { note: 'address of a public list of bank and branch codes', address: 'page', usedBy: 'pages' },
  postalCodeUrl: {
    note: 'base address of the postal-code lookup, ending in "/api/"',
    address: 'server',
    ends: 'with "/"',
  },
  webRestrictionTestHost: 'test host that keeps the browser restriction of production',
  metaMaskDownloadUrl: { note: 'where a browser wallet can be had', address: 'page', usedBy: wallets },
  metaMaskDappLinkPrefix: {
    note: "link prefix that opens a page inside the wallet application's browser, up to where the page's host follows",
    address: 'page',
    usedBy: wallets,
  },
  cryptoChains: {
    polygon: {
      rpcUrl: {
        note: 'JSON-RPC address of the chain; every browser gets to know it, so name one without a key',
        address: 'server',
        usedBy: wallets,
      },
      explorerUrl: { note: "address of the chain's block explorer", address: 'page', usedBy: wallets },
    },
    mumbai: {
      rpcUrl: { note: 'the same of the test chain, for builds that are not for production', address: 'server' },
      explorerUrl: { note: 'the same', address: 'page' },
      chainId: { note: 'number of the test chain, as "0x13882"; missing: that of a chain which is gone', isOptional: true },
      chainName: { note: "the test chain's name, as a wallet shows it", isOptional: true },
      currency: { note: 'sign of the test chain\'s coin, such as "POL"', isOptional: true },
    },
  },
  nft: {
    tokenURIPrefix: {
      note: 'base address of the public token metadata, ending in "contracts/"',
      address: 'server',
      ends: 'with "/"',
      usedBy: wallets,
    },
    contractAddress: {
      ItemRegisterer: { note: 'address of the item-registering contract', usedBy: wallets },
      forwarderAddress: { note: 'address of the forwarding contract', usedBy: wallets },
    },
    metaTransactionEndpoint: {
      note: "address of the company's own relay, which calls the forwarding contract",
      address: 'server',
      usedBy: wallets,
    },
    web3auth: {
      clientId: { note: 'client id at the wallet-login service', usedBy: wallets },
      verifier: { note: 'name of the custom connection there', usedBy: wallets },
      network: {
        note: 'network of the project there, "sapphire_mainnet" or "sapphire_devnet"; missing: that of old projects, "mainnet", or "testnet" where a build is not for production',
        isOptional: true,
      },
    },
  },
} as const satisfies SettingsSchema;

/**
 * Used by `satisfies` above its declaration, which types allow. It only checks the record. Were
 * the record annotated with this type instead, the index signature would swallow its names and
 * literals, and `Settings` would accept a setting of any name.
 */
export interface SettingsSchema {
  /**
   * Three forms, told apart by type alone: a text is a setting without rules, as
   * `googleMapApiKey`; an object with a `note` is one with rules, as `domain`; any other object is
   * a group, as `firebase`. Groups nest to any depth, as `nft.web3auth.network` does.
   */
  [name: string]: string | SettingRules | SettingsSchema;
}

/**
 * Maps each name to itself if its entry has `isOptional: true`, else to never, and then reads all
 * the values as a union, from which never drops out. For `firebase` that leaves "storageBucket" |
 * "authDomain". It looks at one level only; `Filled` applies it anew to each group.
 */
type OptionalIn<Schema> = { [Name in keyof Schema]: Schema[Name] extends { isOptional: true } ? Name : never }[keyof Schema];

/**
 * Turns the description into the shape of the values: notes and rules become strings, groups stay
 * objects. Two mapped types are joined because a single one can't make just some of its names
 * optional. A setting that isn't `isOptional` has to be present but may be an empty string as far
 * as this type goes, even with `isNeeded`.
 */
type Filled<Schema> = {
  /**
   * The test for a text or rules has to come before the recursion, which would otherwise take a
   * setting's own `note` and `address` for settings. A group stays required even if everything in
   * it is optional: `helpPages` may be an empty object, but not missing. The keys come from
   * `Exclude` and not straight from `keyof`, so the readonly that `as const` puts on the record
   * isn't carried over.
   */
  [Name in Exclude<keyof Schema, OptionalIn<Schema>>]: Schema[Name] extends string | SettingRules ? string : Filled<Schema[Name]>;
} & { [Name in OptionalIn<Schema>]?: string };

/**
 * An interface, so that a member can be added which the record doesn't describe. A new setting
 * belongs in `settingsSchema`, from where it gets here by itself; one added here would have
 * neither a note nor rules.
 */
export interface Settings extends Filled<typeof settingsSchema> {
  /** Hosts that answer in place of the services' own, as on a developer's machine. */
  standIns?: {
    /**
     * Each host is optional on its own, so the presence of `standIns` doesn't tell that a certain
     * one is set. Code has to test the very member it wants.
     */
    identity?: string;
    fileStorage?: string;
    clearKeyLicence?: string;
    liveVideo?: string;
    inAppWallet?: string;
  };
}

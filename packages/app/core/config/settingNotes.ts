/**
 * Every setting of a deployment with what it is for. The type `Settings` and the build's check for
 * missing ones follow from this record. An address that begins with "/" lies on the page's own origin.
 */
export const settingNotes = {
  artistId: 'user id of the artist whom a standalone build belongs to',
  organizationId: "id of the tenant's organization",
  ionicAppId: "the application's id at the shell's live-update service",
  appStoreId: "the application's numeric id in the iOS store",
  domain: "the tenant's web host name, without scheme",
  deeplinkUrl: 'scheme and host of the addresses that open screens of the application',
  coreApiUrl: 'GraphQL endpoint for queries and mutations',
  coreApiSubscriptionUrl: 'GraphQL endpoint for subscriptions (WebSocket)',
  storageUrl: 'base address of the file storage, ending in "/"',
  functionsEndpoint: "base address of the back end's HTTP functions",
  crashReportDsn: 'project address at the crash-report service; empty: nothing is reported',
  firebase: {
    appId: 'app id at the authentication and analytics service',
    projectId: 'project name there',
    apiKey: 'web API key there',
    senderId: 'messaging sender id there',
    measurementId: 'measurement id there',
  },
  stripeApiKey: 'publishable key of the card-payment service',
  cardPaymentUrl: "API root of the card-payment service, ending in '/v1'",
  revenueCatApiKey: {
    ios: 'public SDK key of the in-app purchase service for iOS',
    android: 'the same for Android',
  },
  googleMapApiKey: 'key of the map service',
  googleMapApiUrl: "address of the map service's script",
  videoPlayerUrl:
    'address of the page that plays a film of the video-sharing service, up to where the film\'s id follows; it posts {type: "play"} as playback starts, and stops at {type: "pause"}',
  videoSiteHosts: {
    main: 'the video-sharing service\'s host, without "www."',
    short: 'host of its short links',
  },
  theoPlayerLibraryLocation: 'base address of the video player library',
  agoraAppId: 'app id of the real-time video service',
  intercomAppId: 'app id of the support chat; empty: no chat',
  abyssaleApiKey:
    "key of the image-generation service; every browser gets to know it. Empty: none is sent, for an address of the tenant's own that adds the key",
  abyssaleApiUrl: 'API root of the image-generation service, or of what stands before it, ending in "/"',
  algoliaAppId: 'application id at the search service',
  algoliaApiKey: 'search-only key there',
  algoliaUrl: 'address of the search service; empty: its own hosts',
  dynamicLinkUrl: "address of the platform's short-link domain",
  dynamicLinkDomain: "what follows the tenant's prefix in its short-link domain",
  dynamicLinkApiUrl: 'API root of the short-link service',
  dynamicLinkWebApiKey: 'key of the short-link service',
  reportFormUrl: 'prefilled-link address of the outside report form, with its own query',
  reportFormEntryIds: {
    email: 'entry id of the report form',
    contentType: 'entry id of the report form',
    contentId: 'entry id of the report form',
    userId: 'entry id of the report form',
    accountId: 'entry id of the report form',
  },
  legalDocumentUrls: {
    termsOfService: 'address of the terms of service',
    privacyPolicy: 'address of the privacy policy',
    companyProfile: 'address of the company profile',
  },
  legalLinkBaseUrl: 'base address of the legal pages "terms" and "privacy_policy", ending in "/"',
  helpUrl: "address of the tenant's help centre",
  bugReportFormUrl: 'address of the form for reporting faults',
  contactPageUrl: 'address of the page where artists reach the operator',
  bankListUrl: 'address of a public list of bank and branch codes',
  postalCodeUrl: 'base address of the postal-code lookup, ending in "/api/"',
  webRestrictionTestHost: 'test host that keeps the browser restriction of production',
  metaMaskDownloadUrl: 'where a browser wallet can be had',
  metaMaskDappLinkPrefix: "link prefix that opens a page inside the wallet application's browser",
  cryptoChains: {
    polygon: {
      rpcUrl: 'JSON-RPC address of the chain; every browser gets to know it, so name one without a key',
      explorerUrl: "address of the chain's block explorer",
    },
    mumbai: {
      rpcUrl: 'the same of the test chain, for builds that are not for production',
      explorerUrl: 'the same',
    },
  },
  nft: {
    tokenURIPrefix: 'base address of the public token metadata, ending in "contracts/"',
    contractAddress: {
      ItemRegisterer: 'address of the item-registering contract',
      forwarderAddress: 'address of the forwarding contract',
    },
    metaTransactionEndpoint:
      "address that puts signed requests on the chain. The relay's own holds a secret, which every browser would know: name one under `functionsEndpoint` that passes the body on, and gets the ID token as bearer",
    web3auth: {
      clientId: 'client id at the wallet-login service',
      verifier: 'name of the verifier registered there',
    },
  },
} as const;

/**
 * Turns the record of notes into the type of the values: each note becomes `string`, each group is
 * mapped in the same way. `firebase: { appId: '…' }` thus gives `firebase: { appId: string }`. The
 * mapping keeps the `readonly` that `as const` puts on the notes, so code can't assign to a
 * setting without a type error.
 */
type Filled<Notes> = { [Name in keyof Notes]: Notes[Name] extends string ? string : Filled<Notes[Name]> };

/**
 * Each setting named in the notes is required and has to be a string. The two members below are
 * declared by hand because they are optional: they have no note, so `missingSettings` doesn't
 * report them when they are absent. A new optional setting belongs here, a required one in
 * `settingNotes`.
 */
export interface Settings extends Filled<typeof settingNotes> {
  /** Help pages by topic; a topic without one leads to `helpUrl`. */
  helpPages?: Record<string, string>;
  /** Hosts that answer in place of the services' own, as on a developer's machine. */
  standIns?: {
    /**
     * Each host can be left out on its own. `createEnvironmentConfig` puts an empty object where
     * the whole group is absent, so its readers need to check only the single host. A value that
     * begins with "/" is resolved against the page's origin like any other setting.
     */
    identity?: string;
    fileStorage?: string;
    clearKeyLicence?: string;
    liveVideo?: string;
    inAppWallet?: string;
  };
}

/** Dotted names of the settings that a record lacks. */
export function missingSettings(settings: unknown, notes: object = settingNotes, prefix = ''): string[] {
  // The walk follows the notes and not the settings, so the names come out in the order of the
  // record, and a setting without a note goes unnoticed. `flatMap` joins the lists of the nested
  // groups into one flat list; an empty one means that nothing is missing. Callers can leave out
  // `notes` and `prefix`, which the recursion uses to descend.
  return Object.entries(notes).flatMap(([name, note]) => {
    // The optional access lets the walk go on below a group that is absent, so each of its
    // settings is reported and not just the group. Settings without `nft`, for example, yield six
    // names, from "nft.tokenURIPrefix" to "nft.web3auth.verifier"; no exception is made here for
    // builds that lack that module.
    const value = (settings as Record<string, unknown> | undefined)?.[name];
    // The prefix grows by one part per level: "", then "nft.", then "nft.web3auth.".
    if (typeof note === 'object') return missingSettings(value, note, `${prefix}${name}.`);
    // Only the type is tested, so an empty string counts as present. It has to, since several
    // notes give the empty value a meaning, such as `intercomAppId`, where it stands for no chat.
    // A number or null in place of a string is reported as missing.
    return typeof value === 'string' ? [] : [prefix + name];
  });
}

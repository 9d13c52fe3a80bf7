import type { AppManifest } from './AppManifest';
import type { Settings } from './settingsSchema';

/** Replaced by the build (vite.config.ts). */
declare const __BUILD__: {
  manifest: Omit<AppManifest, 'texts'>;
  /** Builds without the NFT module lack its settings. */
  settings: Omit<Settings, 'nft'> & Partial<Pick<Settings, 'nft'>>;
  environment: string;
  releaseVersion: string;
  buildId: string;
  buildNumber: string | null;
};

const mebibyte = 1024 * 1024;

type BuildInput = typeof __BUILD__;

/** Resolves URLs that begin with "/" against the page's origin, so that one build runs on any port. "/" is the origin itself. */
function resolveAddresses<Value>(value: Value, origin: string): Value {
  if (typeof value === 'string') return (value.startsWith('/') ? origin + value.replace(/^\/$/, '') : value) as Value;
  if (value === null || typeof value !== 'object' || Array.isArray(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, resolveAddresses(inner, origin)])) as Value;
}

export function createEnvironmentConfig(build: BuildInput, origin: string) {
  const { manifest, environment, releaseVersion, buildId, buildNumber } = build;
  const settings = resolveAddresses(build.settings, origin);
  const { storageUrl, functionsEndpoint, nft, legalDocumentUrls, standIns = {}, helpPages = {} } = settings;
  const applicationKey = manifest.applicationKey ?? '';
  const { tutorials = [], globalTabs = [], artistTabs = [], modules } = manifest.custom;

  return {
    auth: { driver: 'firebase' },
    theme: { dark: manifest.theme.dark },
    appName: manifest.appName,
    applicationType: manifest.applicationType ?? 'organization',
    artistId: settings.artistId,
    modules,
    tutorials,
    globalTabs,
    artistTabs,
    firebase: settings.firebase,
    coreApiUrl: settings.coreApiUrl,
    coreApiSubscriptionUrl: settings.coreApiSubscriptionUrl.replace(/^http/, 'ws'),
    appStorageUrl: `${storageUrl}apps/${manifest.storagePath}/`,
    commonStorageUrl: `${storageUrl}apps/common/`,
    applicationKey,
    environment,
    organizationId: settings.organizationId,
    stripeApiKey: settings.stripeApiKey,
    cardPaymentUrl: settings.cardPaymentUrl,
    revenueCatApiKey: settings.revenueCatApiKey,
    domain: settings.domain,
    appInfo: {
      ios: { bundleId: manifest.ios?.bundleId || '', storeId: manifest.ios?.appId || '' },
      android: { bundleId: manifest.android.bundleId || '', appId: manifest.android.appId || '' },
    },
    web: manifest.web,
    googleMapApiKey: settings.googleMapApiKey,
    googleMapApiUrl: settings.googleMapApiUrl,
    videoPlayerUrl: settings.videoPlayerUrl,
    videoSiteHosts: settings.videoSiteHosts,
    functionsEndpoint,
    theoPlayerLibraryLocation: settings.theoPlayerLibraryLocation,
    agoraAppId: settings.agoraAppId,
    deepLinkUrl: resolveAddresses(manifest.deeplinkUrl ?? '', origin),
    dynamicLinkUrl: settings.dynamicLinkUrl,
    fairplayCertificateUrl: `${functionsEndpoint}/drm/certs`,
    helpUrl: resolveAddresses(manifest.helpUrl ?? '', origin),
    helpPages,
    intercomAppId: settings.intercomAppId,
    buildId,
    buildNumber,
    releaseVersion,
    meta: { ogImage: `${storageUrl}apps/${applicationKey}/images/og.png` },
    upload: {
      limit: {
        image: 10 * mebibyte,
        audio: 200 * mebibyte,
        video: { android: 50 * mebibyte, ios: 50 * mebibyte, web: 500 * mebibyte },
        pdf: 20 * mebibyte,
      },
      mimeTypes: {
        image: ['image/png', 'image/jpeg', 'image/heic'],
        wallpaper: ['image/png', 'image/jpeg'],
        audio: ['audio/mpeg', 'audio/mp3', 'audio/wav', 'audio/x-wav'],
        video: ['video/mp4', 'video/quicktime'],
        pdf: ['application/pdf'],
      },
    },
    abyssaleApiKey: settings.abyssaleApiKey,
    abyssaleApiUrl: settings.abyssaleApiUrl,
    cryptoChains: settings.cryptoChains,
    nft,
    dynamicLinkPrefix: manifest.dynamicLinkPrefix,
    dynamicLinkWebApiKey: settings.dynamicLinkWebApiKey,
    dynamicLinkApiUrl: settings.dynamicLinkApiUrl,
    dynamicLinkDomain: settings.dynamicLinkDomain,
    algoliaAppId: settings.algoliaAppId,
    algoliaApiKey: settings.algoliaApiKey,
    algoliaUrl: settings.algoliaUrl,
    reportFormUrl: settings.reportFormUrl,
    reportFormEntryIds: settings.reportFormEntryIds,
    legalDocumentUrls,
    legalLinkBaseUrl: settings.legalLinkBaseUrl,
    bugReportFormUrl: settings.bugReportFormUrl,
    contactPageUrl: settings.contactPageUrl,
    bankListUrl: settings.bankListUrl,
    postalCodeUrl: settings.postalCodeUrl,
    webRestrictionTestHost: settings.webRestrictionTestHost,
    metaMaskDownloadUrl: settings.metaMaskDownloadUrl,
    metaMaskDappLinkPrefix: settings.metaMaskDappLinkPrefix,
    crashReportDsn: settings.crashReportDsn,
    standIns,
  } as const;
}

export type EnvironmentRecord = ReturnType<typeof createEnvironmentConfig>;

/** The build's configuration: its tenant, servers, keys and limits. It never changes at runtime. */
export const EnvironmentConfig: EnvironmentRecord = createEnvironmentConfig(__BUILD__, window.location.origin);

/*
 * Merges the tenant's manifest and the deployment's settings, both put in by the build, into the
 * one object that other modules import. Addresses are made absolute first, then further ones are
 * derived from them. All of it happens once, when the module is first imported, so it needs a
 * `window` by then.
 */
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
  // With the origin O, "/api" becomes O + "/api", while "/" becomes O without a trailing slash.
  if (typeof value === 'string') return (value.startsWith('/') ? origin + value.replace(/^\/$/, '') : value) as Value;
  // Arrays pass through unchanged, so an address inside one would not be resolved.
  if (value === null || typeof value !== 'object' || Array.isArray(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, resolveAddresses(inner, origin)])) as Value;
}

function createEnvironmentConfig(build: BuildInput, origin: string) {
  const { manifest, environment, releaseVersion, buildId, buildNumber } = build;
  // Resolving must come before deriving: a `coreApiSubscriptionUrl` given as a path begins with
  // the page's "http" or "https" only now, and the replacement below turns that into "ws" or
  // "wss". The names picked out here leave `settings`, so the spread below doesn't expose them;
  // the addresses and the store id return under other names.
  const { storageUrl, deeplinkUrl, appStoreId, standIns = {}, ...settings } = resolveAddresses(build.settings, origin);
  const applicationKey = manifest.applicationKey ?? '';
  const { tutorials = [], globalTabs = [], artistTabs = [], modules } = manifest.custom;

  // The spread stands first so that the keys after it win, as `coreApiSubscriptionUrl` must over
  // its unconverted form.
  return {
    ...settings,
    standIns,
    auth: { driver: 'firebase' },
    theme: { dark: manifest.theme.dark },
    appName: manifest.appName,
    applicationType: manifest.applicationType ?? 'organization',
    modules,
    tutorials,
    globalTabs,
    artistTabs,
    coreApiSubscriptionUrl: settings.coreApiSubscriptionUrl.replace(/^http/, 'ws'),
    appStorageUrl: `${storageUrl}apps/${manifest.storagePath}/`,
    commonStorageUrl: `${storageUrl}apps/common/`,
    applicationKey,
    environment,
    appInfo: {
      ios: { bundleId: manifest.ios?.bundleId || '', storeId: appStoreId },
      android: { bundleId: manifest.android.bundleId || '', appId: manifest.android.appId || '' },
    },
    web: manifest.web,
    deepLinkUrl: deeplinkUrl,
    fairplayCertificateUrl: `${settings.functionsEndpoint}/drm/certs`,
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
    dynamicLinkPrefix: manifest.dynamicLinkPrefix,
  } as const;
}

/**
 * Inferred, so a key added to the returned object appears here by itself.
 */
export type EnvironmentRecord = ReturnType<typeof createEnvironmentConfig>;

/** The build's configuration: its tenant, servers, keys and limits. It never changes at runtime. */
export const EnvironmentConfig: EnvironmentRecord = createEnvironmentConfig(__BUILD__, window.location.origin);

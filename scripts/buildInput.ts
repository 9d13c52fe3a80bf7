import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { AppManifest, ArtistTab, GlobalTab, ModuleFlags } from '../packages/app/core/config/AppManifest.ts';
import type { Settings } from '../packages/app/core/config/settingsSchema.ts';
import { manifests } from '../tenants/index.ts';
import { findSettingErrors, pickKnownNames, readSettings } from './settings.ts';

export const root = resolve(import.meta.dirname, '..');
export const localSettings = resolve(root, 'packages/platform/settings.json');

const readRelease = (): string => JSON.parse(readFileSync(resolve(root, 'package.json'), 'utf8')).version;

function readRevision() {
  try {
    return execFileSync('git', ['rev-parse', 'HEAD'], {
      cwd: root,
      encoding: 'utf8',
      stdio: ['ignore', 'pipe', 'ignore'],
    }).trim();
  } catch {
    return '0'.repeat(40); // a source archive without its history
  }
}

/** The application chooses its search indexes, among others, by these names. */
const environments = ['development', 'staging', 'production'];

const defaultTenant = 'velmiranoste';

/** The tenant of this build. The local platform uses it, too. */
export function findTenant({ MANIFEST }: NodeJS.ProcessEnv = process.env) {
  const name = MANIFEST || defaultTenant;
  const tenant = manifests[name];
  if (!tenant) throw new Error(`MANIFEST "${name}" is none of: ${Object.keys(manifests).join(', ')}`);
  return tenant;
}

/** The folder with the files that are published with a build. Tenants may share a folder, as the demo's do. */
export const findPublicFolder = ({ storagePath }: AppManifest) => resolve(root, 'tenants', storagePath, 'public');

/** The module that a tab's page belongs to; the other tabs are in every build. */
const tabModules: Partial<Record<GlobalTab | ArtistTab, keyof ModuleFlags>> = {
  events: 'event',
  myCollections: 'item',
  collections: 'item',
  ownedItems: 'item',
  gachas: 'gacha',
  trade: 'trade',
  threads: 'thread',
  store: 'store',
};

/** Warnings about modules and tabs that can be built together, but leave fans without a way to some page. */
export function findModuleWarnings({ applicationType, custom }: AppManifest = findTenant()) {
  const { modules, globalTabs = [], artistTabs = [] } = custom;
  const { store, item, prepaidPoint, gacha, trade } = modules;
  const tabs = [...globalTabs, ...artistTabs].map((tab) => {
    const module = tabModules[tab];
    return module && !modules[module] && `tabs: "${tab}" without the module "${module}", which its page belongs to`;
  });
  return [
    store && !item && 'modules: "store" without "item", so whatever is for sale opens an empty page',
    store && !prepaidPoint && 'modules: "store" without "prepaidPoint", so fans find no way to the points that things cost',
    gacha && !item && 'modules: "gacha" without "item", so fans find no way to what they have drawn',
    trade && !item && 'modules: "trade" without "item", so fans find no way to what they have traded',
    applicationType === 'standalone' &&
      !artistTabs.includes('myProfile') &&
      'artistTabs: no "myProfile", so fans find no way to their settings, and can neither log out nor delete their account',
    ...tabs,
  ].filter((warning) => typeof warning === 'string');
}

function errorsOf(check: () => string[]) {
  try {
    return check();
  } catch (error) {
    return [(error as Error).message];
  }
}

/** Errors in the environment variables with which nothing should be built for a deployment, a line each. */
export function findBuildErrors(env: NodeJS.ProcessEnv = process.env): string[] {
  const { APP_SETTINGS: file, APP_ENVIRONMENT: environment } = env;
  return [
    () => findTenant(env) && [],
    () => {
      if (!environment || environments.includes(environment)) return [];
      return [`APP_ENVIRONMENT "${environment}" is none of: ${environments.join(', ')}`];
    },
    () => {
      if (file) return findSettingErrors(readSettings(file), manifests[env.MANIFEST || defaultTenant]?.applicationType);
      return ['APP_SETTINGS names no file with the settings of the deployment: see docs/production.md'];
    },
  ].flatMap(errorsOf);
}

/** Everything that distinguishes one build from another; the application reads it as one constant. */
export function readBuildInput(env: NodeJS.ProcessEnv = process.env) {
  const manifest = findTenant(env);
  const file = readSettings(env.APP_SETTINGS || localSettings);
  const { nft, ...settings } = { ...(pickKnownNames(file) as Settings), standIns: file.standIns };
  return {
    manifest,
    // Anybody can read what is in a build: one without NFTs doesn't carry their settings.
    settings: manifest.custom.modules.nft ? { ...settings, nft } : settings,
    environment: env.APP_ENVIRONMENT || 'production',
    releaseVersion: readRelease(),
    buildId: readRevision(),
    buildNumber: env.BUILD_NUMBER || null,
  };
}

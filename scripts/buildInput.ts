import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { manifests } from '../packages/app/core/config/manifests/index.ts';
import type { Settings } from '../packages/app/core/config/settingNotes.ts';

export const root = resolve(import.meta.dirname, '..');
export const localSettings = resolve(root, 'packages/platform/settings.json');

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

/** Everything that distinguishes one build from another; the application reads it as one constant. */
export function readBuildInput(env: NodeJS.ProcessEnv = process.env) {
  const name = env.MANIFEST || 'velmiranoste';
  const tenant = manifests[name];
  if (!tenant) throw new Error(`MANIFEST "${name}" is none of: ${Object.keys(manifests).join(', ')}`);
  const { nft, ...settings }: Settings = JSON.parse(
    readFileSync(env.APP_SETTINGS ? resolve(env.APP_SETTINGS) : localSettings, 'utf8'),
  );
  return {
    manifest: {
      ...tenant,
      ionicAppId: settings.ionicAppId,
      ios: { ...tenant.ios, appId: settings.appStoreId },
      deeplinkUrl: settings.deeplinkUrl,
      helpUrl: settings.helpUrl,
    },
    // Anybody can read what is in a build: one without NFTs doesn't carry their settings.
    settings: tenant.custom.modules.nft ? { ...settings, nft } : settings,
    environment: env.APP_ENVIRONMENT || 'production',
    buildId: readRevision(),
    buildNumber: env.BUILD_NUMBER || null,
  };
}

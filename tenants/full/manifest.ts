/*
 * Derives a tenant from velmiranoste. The spread is shallow, so `custom` is spread again;
 * otherwise its `tutorials` and `globalTabs` would be lost.
 */
import type { AppManifest, ModuleFlags } from '../../packages/app/core/config/AppManifest.ts';
import { velmiranoste } from '../velmiranoste/manifest.ts';

/**
 * The organization tenant uses this same object, so a flag changed here changes both builds.
 */
export const everyModule: ModuleFlags = {
  tutorial: true,
  trade: true,
  membership: true,
  thread: true,
  prepaidPoint: true,
  gacha: true,
  nft: true,
  liveStream: true,
  item: true,
  store: true,
  event: true,
  campaign: true,
};

/** A build for one artist, with every module. */
export const full: AppManifest = {
  ...velmiranoste,
  custom: {
    ...velmiranoste.custom,
    modules: everyModule,
    artistTabs: ['home', 'collections', 'gachas', 'trade', 'threads', 'myProfile'],
  },
};

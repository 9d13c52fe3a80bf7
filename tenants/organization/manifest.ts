/*
 * Derives a tenant for several artists from velmiranoste: names, texts, bundle ids and storage
 * path stay those of the base.
 */
import type { AppManifest } from '../../packages/app/core/config/AppManifest.ts';
import { everyModule } from '../full/manifest.ts';
import { velmiranoste } from '../velmiranoste/manifest.ts';

/**
 * Takes the type out, as the spread would otherwise pass on "standalone".
 */
const { applicationType: _, ...tenant } = velmiranoste;

/** A build for several artists, in the light theme. */
export const organization: AppManifest = {
  ...tenant,
  theme: { dark: false },
  applicationKey: 'morvel',
  custom: {
    ...velmiranoste.custom,
    modules: everyModule,
    globalTabs: ['home', 'events', 'notifications', 'myProfile', 'myCollections', 'artist'],
    artistTabs: ['home', 'collections', 'gachas', 'trade', 'threads', 'store'],
  },
};

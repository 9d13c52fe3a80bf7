import type { AppManifest } from '../AppManifest.ts';
import { full } from './full.ts';
import { organization } from './organization.ts';
import { velmiranoste } from './velmiranoste.ts';

/** For the build, which takes one of them by the name in `MANIFEST`. */
export const manifests: Record<string, AppManifest | undefined> = { velmiranoste, full, organization };

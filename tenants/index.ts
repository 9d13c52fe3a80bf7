import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';
import { full } from './full/manifest.ts';
import { organization } from './organization/manifest.ts';
import { velmiranoste } from './velmiranoste/manifest.ts';

/** Every tenant by the name of its folder. `MANIFEST` chooses one for the build. */
export const manifests: Record<string, AppManifest | undefined> = { velmiranoste, full, organization };

import { resolve } from 'node:path';

/** The folder of all that survives a restart: the snapshot, uploads, and the key that signs tokens. */
export const stateFolder = resolve(process.env.PLATFORM_STATE || '.platform');

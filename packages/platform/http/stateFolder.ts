import { resolve } from 'node:path';

/** Where this platform keeps what must outlive a restart. */
export const stateFolder = resolve(process.env.PLATFORM_STATE || '.platform');

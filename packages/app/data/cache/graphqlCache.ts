import { createCache } from './createCache';
import { followCacheLanguage } from './language';

const { cache, clockAndLanguage } = createCache();

/** The single owner of server data on the device. */
export const graphqlCache = cache;

/** Renews the fields that hold a time in words; runs with each screen that opens. */
export const { moveClock } = clockAndLanguage;

followCacheLanguage(clockAndLanguage.setLanguage);

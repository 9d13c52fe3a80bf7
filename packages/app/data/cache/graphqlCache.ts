import { createCache } from './createCache';

const { cache, surroundings } = createCache();

/** The single owner of server data on the device. */
export const graphqlCache = cache;

/** Renews the fields that hold a time in words; runs with each screen that opens. */
export const { moveClock } = surroundings;

/** Call it when the language has changed: computed texts are written anew. */
export const setCacheLanguage = surroundings.setLanguage;

import { openGraphqlClient } from './useGraphqlClient';

/** Drops all that was kept of the server, on the device too. */
export const emptyCache = () => openGraphqlClient().clearStore();

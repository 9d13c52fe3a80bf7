import { openGraphqlClient } from './useGraphqlClient';

/** Drops all that was kept of the server, on the device too; what other open screens show is asked for again. */
export const emptyCache = () => openGraphqlClient().resetStore();

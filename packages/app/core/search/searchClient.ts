import { liteClient } from 'algoliasearch/lite';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

const { algoliaAppId, algoliaApiKey, algoliaUrl } = EnvironmentConfig;

function ownHost(address: string) {
  const { protocol, host, pathname } = new URL(address);
  // Algolia's client adds a "/".
  return {
    url: host + pathname.replace(/\/$/, ''),
    accept: 'readWrite' as const,
    protocol: protocol.slice(0, -1) as 'http' | 'https',
  };
}

/** Algolia's client goes on to the service's next host after a second; a single host needs more time on a slow line. */
const timeouts = { connect: 15_000, read: 15_000, write: 15_000 };

/** Creates a client of Algolia, the search service. A module that searches has one for all its lists. */
export const searchClient = () =>
  liteClient(algoliaAppId, algoliaApiKey, algoliaUrl ? { hosts: [ownHost(algoliaUrl)], timeouts } : undefined);

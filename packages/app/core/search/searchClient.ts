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

/**
 * How long a host may take to begin its answer, and then to finish it. The second that Algolia's client allows by itself is too
 * little on a slow line. For the service's next hosts it multiplies the time by 4 to 6, so a dead line is noticed after a minute.
 * A host of the company's own has no next one, and gets more.
 */
const timeouts = { connect: algoliaUrl ? 15_000 : 4_000, read: 15_000, write: 15_000 };

/** Creates a client of Algolia, the search service. A module that searches has one for all its lists. */
export const searchClient = () =>
  liteClient(algoliaAppId, algoliaApiKey, { timeouts, ...(algoliaUrl && { hosts: [ownHost(algoliaUrl)] }) });

import { liteClient } from 'algoliasearch/lite';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

const { algoliaAppId, algoliaApiKey, algoliaUrl } = EnvironmentConfig;

function ownHost(address: string) {
  const { protocol, host, pathname } = new URL(address);
  // The client puts a "/" behind it.
  return {
    url: host + pathname.replace(/\/$/, ''),
    accept: 'readWrite' as const,
    protocol: protocol.slice(0, -1) as 'http' | 'https',
  };
}

/** The service's own hosts stand in for each other after a second; a single one needs more time on a slow line. */
const timeouts = { connect: 15_000, read: 15_000, write: 15_000 };

/** A client of the product search. A module that searches makes one and shares it among its lists. */
export const searchClient = () =>
  liteClient(algoliaAppId, algoliaApiKey, algoliaUrl ? { hosts: [ownHost(algoliaUrl)], timeouts } : undefined);

import { liteClient } from 'algoliasearch/lite';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

const { algoliaAppId, algoliaApiKey, algoliaUrl } = EnvironmentConfig;

function ownHost(address: string) {
  const { protocol, host, pathname } = new URL(address);
  return { url: host + pathname, accept: 'readWrite' as const, protocol: protocol.slice(0, -1) as 'http' | 'https' };
}

/** A client of the product search. A module that searches makes one and shares it among its lists. */
export const searchClient = () =>
  liteClient(algoliaAppId, algoliaApiKey, algoliaUrl ? { hosts: [ownHost(algoliaUrl)] } : undefined);

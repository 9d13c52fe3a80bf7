/*
 * Builds the names of the search indexes for one environment, once when the module loads.
 */
import { EnvironmentConfig } from '../config/EnvironmentConfig';

const prefixes: Partial<Record<string, string>> = { development: 'dev_', staging: 'stg_', production: 'prod_' };

export function createSearchIndexNames(environment: string) {
  // An environment outside the table gets no prefix: "staging" gives "stg_items", while an
  // unlisted name gives plain "items".
  const prefix = prefixes[environment] ?? '';
  return {
    /** Most followers first. */
    organizationArtists: `${prefix}organization_artists_replica_followerCount_desc`,
    /** In the store's usual order. */
    items: `${prefix}items`,
    itemsPriceAsc: `${prefix}items_replica_price_asc`,
    itemsPriceDesc: `${prefix}items_replica_price_desc`,
  };
}

export const searchIndexNames = createSearchIndexNames(EnvironmentConfig.environment);

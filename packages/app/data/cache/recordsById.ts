import type { FieldReadFunction, TypePolicies } from '@apollo/client';

/** Root fields that give one record by its id. What a list has brought already, its detail screen shows at once. */
const records: Record<string, string> = {
  artist: 'Artist',
  artistThreadChannel: 'ArtistThreadChannel',
  collection: 'Collection',
  gacha: 'Gacha',
  mission: 'Mission',
  organizationOfficialNotification: 'OrganizationNotification',
  post: 'Post',
  tradeNegotiation: 'TradeNegotiation',
  user: 'User',
};

const find =
  (type: string): FieldReadFunction =>
  (stored, { args, toReference }) =>
    stored === undefined && args?.id ? toReference({ __typename: type, id: args.id as string }) : stored;

export const recordPolicies: TypePolicies = {
  Query: { fields: Object.fromEntries(Object.entries(records).map(([field, type]) => [field, { read: find(type) }])) },
};

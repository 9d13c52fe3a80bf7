import type { FieldReadFunction, TypePolicies } from '@apollo/client';

/** Cache redirects for queries by id: a record that a list has loaded is shown on its detail screen at once. */
const records: Record<string, string> = {
  artist: 'Artist',
  artistThreadChannel: 'ArtistThreadChannel',
  artistThreadChannelComment: 'Comment',
  collection: 'Collection',
  gacha: 'Gacha',
  item: 'Item',
  itemComment: 'Comment',
  mission: 'Mission',
  missionComment: 'Comment',
  organizationOfficialNotification: 'OrganizationNotification',
  post: 'Post',
  tradeNegotiation: 'TradeNegotiation',
  user: 'User',
};

const find =
  (type: string): FieldReadFunction =>
  (stored, { args, toReference }) => {
    // Comments are found by `commentId`; their `id` argument is that of the item, mission or thread.
    const id = (args?.commentId ?? args?.id) as string | undefined;
    return stored === undefined && id ? toReference({ __typename: type, id }) : stored;
  };

export const cacheRedirectPolicies: TypePolicies = {
  Query: { fields: Object.fromEntries(Object.entries(records).map(([field, type]) => [field, { read: find(type) }])) },
  Organization: { fields: { notification: { read: find('Notification') } } },
};

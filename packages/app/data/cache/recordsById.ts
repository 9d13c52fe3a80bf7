import type { FieldReadFunction, TypePolicies } from '@apollo/client';

/** Root fields that give one record by its id. If a list has loaded the record, its detail screen shows it at once. */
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
    // A comment has an argument of its own; there `id` names what was commented on.
    const id = (args?.commentId ?? args?.id) as string | undefined;
    return stored === undefined && id ? toReference({ __typename: type, id }) : stored;
  };

export const recordPolicies: TypePolicies = {
  Query: { fields: Object.fromEntries(Object.entries(records).map(([field, type]) => [field, { read: find(type) }])) },
  Organization: { fields: { notification: { read: find('Notification') } } },
};

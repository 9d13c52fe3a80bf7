import { defaultDataIdFromObject, type Reference, type TypePolicies } from '@apollo/client';

/** The cache id of an item that a user owns. Its `id` alone is the same for every owner. */
export const holdingId = (itemId: string, holderId: string) => `UserItem:${itemId}-${holderId}`;

/** Cache keys of types that `__typename` and `id` don't identify. */
export const cacheKeyPolicies: TypePolicies = {
  UserItem: {
    keyFields: (object, context) => {
      const id = context.readField<string>('id', object);
      const holder = context.readField<Reference>('user', object);
      const holderId = holder && context.readField<string>('id', holder);
      return id && holderId ? holdingId(id, holderId) : defaultDataIdFromObject(object, context);
    },
  },
  // Its `id` is the campaign's, while it holds one user's rank: with that id as the key, two users' ranks would become one.
  EntryCampaignRanking: { keyFields: false },
  TradeCandidate: {
    // It has no id of its own: it stands for a trade that another user has requested, and takes that trade's id.
    keyFields: (object, context) => {
      const trade = context.readField<Reference>('tradeNegotiation', object);
      const id = trade && context.readField<string>('id', trade);
      return id ? `TradeCandidate:${id}` : undefined;
    },
  },
};

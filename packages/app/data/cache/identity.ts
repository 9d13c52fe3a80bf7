import { defaultDataIdFromObject, type Reference, type TypePolicies } from '@apollo/client';

/** One item held by two fans has one id. */
export const holdingId = (itemId: string, holderId: string) => `UserItem:${itemId}-${holderId}`;

export const identityPolicies: TypePolicies = {
  UserItem: {
    keyFields: (object, context) => {
      const id = context.readField<string>('id', object);
      const holder = context.readField<Reference>('user', object);
      const holderId = holder && context.readField<string>('id', holder);
      return id && holderId ? holdingId(id, holderId) : defaultDataIdFromObject(object, context);
    },
  },
  // It goes by the campaign's id, and holds one fan's rank: two fans' must not become one.
  EntryCampaignRanking: { keyFields: false },
  TradeCandidate: {
    // The row of a trade that somebody else asked for; it has no id of its own.
    keyFields: (object, context) => {
      const trade = context.readField<Reference>('tradeNegotiation', object);
      const id = trade && context.readField<string>('id', trade);
      return id ? `TradeCandidate:${id}` : undefined;
    },
  },
};

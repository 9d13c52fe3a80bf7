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
  // Its id is the campaign's, while it holds one fan's rank: kept by that id, two fans' ranks would become one.
  EntryCampaignRanking: { keyFields: false },
  TradeCandidate: {
    // It has no id of its own: it stands for a trade that another fan has asked for, and takes that trade's id.
    keyFields: (object, context) => {
      const trade = context.readField<Reference>('tradeNegotiation', object);
      const id = trade && context.readField<string>('id', trade);
      return id ? `TradeCandidate:${id}` : undefined;
    },
  },
};

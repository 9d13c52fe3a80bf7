import type { TypePolicies } from '@apollo/client';
import { cursorPagination } from './cursorPagination';

/** The lists that grow page by page, each with the arguments ("$": variables of the query) that tell two of them apart. */
export const pagedFields: Record<string, Record<string, string[]>> = {
  Query: {
    artistCollections: ['orderBy'],
    artistItems: [],
    artistMissions: ['orderBy', 'typeFilter'],
    artistStepMissions: ['artistId', 'type'],
    artistThreadChannels: ['inputs'],
    artistTradeNegotiations: ['artistId'],
    campaigns: ['excludeExpired'],
    deliveryItems: ['statusFilter'],
    gachaTicketOrders: [],
    gachas: ['artistId'],
    liveStreamComments: ['id'],
    missionsWithFilteres: ['artistId', 'typeFilter', 'orderBy'],
    organizationArtistItemOrders: [],
    // Each period has rankings of its own, so the period tells the lists apart.
    organizationArtistRankings: ['userId', '$periodType'],
    organizationOfficialNotifications: [],
    ownedUserCollections: ['userId'],
    prepaidPointTransactions: [],
    purchasablePrepaidPoints: ['platform'],
    tradeMyCandidates: ['status', 'artistId'],
    tradeNegotiationsMyRequests: ['status', 'artistId'],
    transactions: [],
    userCollections: ['artistId'],
    userItemOrders: [],
    userTradableUserItems: ['userId'],
  },
  Artist: { patrons: ['filters'], posts: ['artistId', 'resourceType', 'status'] },
  ArtistThreadChannel: { comments: [] },
  Collection: { collectionItems: ['label', 'firstLabel'] },
  Comment: { replies: [] },
  Item: { comments: [], serials: [], tradableUsers: [] },
  MembershipSubscriptionPlan: { patrons: ['planId'] },
  Mission: { comments: [] },
  Organization: { campaigns: [], missions: [], notifications: [] },
  Post: { replies: [] },
  RankingPeriod: { rankings: [] },
  TradeNegotiation: { comments: [] },
  User: { feeds: ['type'], organizationPortfolios: ['type'] },
};

/** Lists of what fans hold. After a trade the new card leads the list, while the one given away may have stood anywhere. */
const changingHands = ['organizationPortfolios'];

const rankings = ['RankingPeriod.rankings'];

export const pagedFieldPolicies: TypePolicies = Object.fromEntries(
  Object.entries(pagedFields).map(([type, fields]) => [
    type,
    {
      fields: Object.fromEntries(
        Object.entries(fields).map(([field, keyArgs]) => [
          field,
          cursorPagination(keyArgs.length ? keyArgs : undefined, {
            dropsRestOnNews: changingHands.includes(field),
            isReordered: rankings.includes(`${type}.${field}`),
          }),
        ]),
      ),
    },
  ]),
);

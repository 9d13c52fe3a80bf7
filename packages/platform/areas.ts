import { accountResolvers } from './graphql/accounts.ts';
import { announcementResolvers } from './graphql/announcements.ts';
import { artistBusinessResolvers } from './graphql/artistBusiness.ts';
import { artistCollectionResolvers } from './graphql/artistCollections.ts';
import { artistItemResolvers } from './graphql/artistItems.ts';
import { artistMembershipResolvers } from './graphql/artistMemberships.ts';
import { artistMissionResolvers } from './graphql/artistMissions.ts';
import { artistPostResolvers } from './graphql/artistPosts.ts';
import { artistProfileResolvers } from './graphql/artistProfile.ts';
import { campaignResolvers } from './graphql/campaigns.ts';
import { collectionResolvers } from './graphql/collections.ts';
import { commentResolvers } from './graphql/comments.ts';
import { contestResolvers } from './graphql/contests.ts';
import type { Resolvers } from './graphql/context.ts';
import { deliveryResolvers } from './graphql/deliveries.ts';
import { followResolvers } from './graphql/follows.ts';
import { gachaResolvers } from './graphql/gachas.ts';
import { itemResolvers } from './graphql/items.ts';
import { liveStreamResolvers } from './graphql/liveStreams.ts';
import { loginBonusResolvers } from './graphql/loginBonus.ts';
import { membershipResolvers } from './graphql/memberships.ts';
import { missionResolvers } from './graphql/missions.ts';
import { nftResolvers } from './graphql/nfts.ts';
import { notificationResolvers } from './graphql/notifications.ts';
import { organizationResolvers } from './graphql/organization.ts';
import { pointResolvers } from './graphql/points.ts';
import { postResolvers } from './graphql/posts.ts';
import { purchaseResolvers } from './graphql/purchases.ts';
import { rankingResolvers } from './graphql/rankings.ts';
import { revenueResolvers } from './graphql/revenue.ts';
import { threadChangeResolvers } from './graphql/threadChanges.ts';
import { threadResolvers } from './graphql/threads.ts';
import { ticketResolvers } from './graphql/tickets.ts';
import { tradeResolvers } from './graphql/trades.ts';
import { walletResolvers } from './graphql/wallets.ts';
import { fillAnnouncements } from './world/announcements.ts';
import { settleCollections } from './world/collections.ts';
import { fillArtistItems } from './world/demoArtistItems.ts';
import { fillArtistPosts } from './world/demoArtistPosts.ts';
import { fillArtists } from './world/demoArtists.ts';
import { fillCampaigns } from './world/demoCampaigns.ts';
import { fillCollections } from './world/demoCollections.ts';
import { fillDeliveries } from './world/demoDeliveries.ts';
import { fillFollows } from './world/demoFollows.ts';
import { fillGachas } from './world/demoGachas.ts';
import { fillItemComments } from './world/demoItemComments.ts';
import { fillItems } from './world/demoItems.ts';
import { fillLiveStreams } from './world/demoLiveStreams.ts';
import { fillMemberships } from './world/demoMemberships.ts';
import { fillMissions } from './world/demoMissions.ts';
import { fillMoney } from './world/demoMoney.ts';
import { fillNfts } from './world/demoNfts.ts';
import { fillNotifications } from './world/demoNotifications.ts';
import { fillPosts } from './world/demoPosts.ts';
import { fillProfiles } from './world/demoProfiles.ts';
import { fillRankings } from './world/demoRankings.ts';
import { fillRevenue } from './world/demoRevenue.ts';
import { fillStore } from './world/demoStore.ts';
import { fillThreads } from './world/demoThreads.ts';
import { fillTrades } from './world/demoTrades.ts';
import { fillFans } from './world/fans.ts';
import { settleLiveStreams } from './world/liveStreams.ts';
import { fillLoginBonus } from './world/loginBonus.ts';
import { settleMemberships } from './world/memberships.ts';
import { fillOrganization } from './world/organization.ts';
import { fillPeople } from './world/people.ts';
import { settlePosts } from './world/posts.ts';
import { fillRemoteConfig } from './world/remoteConfig.ts';
import { settlePayouts } from './world/revenue.ts';
import { fillThemes } from './world/themes.ts';
import { settleTrades } from './world/trades.ts';
import { fillWallets } from './world/wallets.ts';

/** The resolvers of the API, one line for each area. */
export const resolvers: Resolvers[] = [
  accountResolvers,
  artistProfileResolvers,
  artistBusinessResolvers,
  announcementResolvers,
  notificationResolvers,
  itemResolvers,
  artistItemResolvers,
  deliveryResolvers,
  collectionResolvers,
  artistCollectionResolvers,
  nftResolvers,
  ticketResolvers,
  pointResolvers,
  purchaseResolvers,
  gachaResolvers,
  membershipResolvers,
  artistMembershipResolvers,
  revenueResolvers,
  commentResolvers,
  tradeResolvers,
  missionResolvers,
  artistMissionResolvers,
  threadResolvers,
  threadChangeResolvers,
  postResolvers,
  artistPostResolvers,
  liveStreamResolvers,
  rankingResolvers,
  campaignResolvers,
  contestResolvers,
  organizationResolvers,
  followResolvers,
  loginBonusResolvers,
  walletResolvers,
];

/** Seed the demo data, in this order; `start` is when the demo world began. */
export const demoWorld: ((start: number) => void)[] = [
  fillPeople,
  fillArtists,
  fillOrganization,
  fillFans,
  fillFollows,
  fillItems,
  fillProfiles,
  fillStore,
  fillArtistItems,
  fillDeliveries,
  fillCollections,
  fillWallets,
  fillNfts,
  fillGachas,
  fillMoney,
  fillMemberships,
  fillRevenue,
  fillTrades,
  fillMissions,
  fillThreads,
  fillItemComments,
  fillPosts,
  fillArtistPosts,
  fillLiveStreams,
  fillRankings,
  fillCampaigns,
  fillLoginBonus,
  fillAnnouncements,
  fillNotifications,
  fillRemoteConfig,
  fillThemes,
];

/**
 * Time-based changes, such as ending a stream whose time is over. They run before each operation, so that no resolver has to
 * check for them.
 */
export const timedChanges: (() => void)[] = [
  settleCollections,
  settleTrades,
  settleLiveStreams,
  settlePosts,
  settleMemberships,
  settlePayouts,
];

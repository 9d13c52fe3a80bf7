/*
 * Serves campaigns and their rankings, one among artists and one among users. `listRankers` joins
 * the entries of one ranking with the people behind them. `campaignRanking` returns that list
 * together with the viewer's own row, while `entryCampaignRankings` uses `findEntry` to look up
 * one person across the open campaigns.
 */
import { picture } from '../storage/service.ts';
import {
  type Campaign,
  type CampaignEntry,
  type CampaignRankingType,
  campaigns,
  entriesOf,
  openCampaigns,
} from '../world/campaigns.ts';
import { artists, users } from '../world/people.ts';
import { rankAmong } from '../world/rankings.ts';
import type { Resolvers } from './context.ts';
import { type PageInput, page } from './page.ts';

/**
 * Besides `rankerId`, a row carries the same id under a name that depends on the type of ranking.
 */
const idField = { artist: 'artistId', user: 'userId' };

/** All rows of one of a campaign's rankings. */
function listRankers(campaignId: string, type: CampaignRankingType) {
  const entries = entriesOf(campaignId, type);
  return entries.flatMap((entry: CampaignEntry) => {
    const person = (type === 'artist' ? artists : users).get(entry.rankerId);
    // An entry whose person no longer exists is left out of the list. It is still among the
    // `entries` given to `rankAmong`, so the ranks are counted with it.
    if (!person) return [];
    const { displayName, avatar } = person;
    const rank = rankAmong(entries, entry);
    return {
      rankerId: entry.rankerId,
      [idField[type]]: entry.rankerId,
      rank,
      point: entry.point,
      displayName,
      avatar: picture(avatar),
    };
  });
}

/** Somebody's rank in a campaign. An artist may also collect points as a fan; the rank as an artist counts first. */
function findEntry({ id, thumbnail }: Campaign, rankerId: string) {
  // The order decides: the search ends at the first ranking that has the person, so someone in
  // both gets a single result, the one as an artist.
  for (const type of ['artist', 'user'] as const) {
    const own = listRankers(id, type).find((ranker) => ranker.rankerId === rankerId);
    // `own` may be undefined here; spreading it adds nothing, and the object is then not used.
    const myRank = { __typename: type === 'artist' ? 'EntryCampaignArtistMyRank' : 'EntryCampaignUserMyRank', ...own };
    if (own) return [{ id, thumbnail: picture(thumbnail), myRank }];
  }
  return [];
}

interface RankingInput {
  code?: string | null;
  type?: CampaignRankingType | null;
}

export const campaignResolvers: Resolvers = {
  Query: {
    campaign: (_: unknown, { code }: { code?: string | null }) => campaigns.get(code) ?? null,
    campaignRanking(_: unknown, { inputs }: { inputs?: RankingInput | null }, { account }) {
      const { code, type } = inputs ?? {};
      const campaign = campaigns.get(code);
      // An unknown code or a missing type gives null, not an error.
      if (!campaign || !type) return null;
      const ranker = listRankers(campaign.id, type);
      // The type is part of the id, so the two rankings of one campaign stay distinct. For a
      // signed-out viewer no row matches, and `myRank` is null.
      return {
        __typename: type === 'artist' ? 'ArtistCampaignRanking' : 'UserCampaignRanking',
        id: `${campaign.id}:${type}`,
        ranker,
        myRank: ranker.find(({ rankerId }) => rankerId === account?.id) ?? null,
        createdAt: campaign.countedAt,
      };
    },
  },

  Campaign: { thumbnail: ({ thumbnail }: Campaign) => picture(thumbnail) },

  Organization: {
    campaigns: (_: unknown, { pageInput }: { pageInput?: PageInput }) =>
      page(openCampaigns(), pageInput, { by: ({ startedAt }) => startedAt }),
    entryCampaignRankings(_: unknown, { id }: { id?: string | null }, { account }) {
      const rankerId = id ?? account?.id;
      // Null means that there is nobody to look for: no id was given and no one is signed in. A
      // person without any entry gets an empty list instead.
      return rankerId ? openCampaigns().flatMap((campaign) => findEntry(campaign, rankerId)) : null;
    },
  },
};

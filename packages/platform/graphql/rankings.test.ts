/*
 * Asks the platform over GraphQL for monthly rankings, campaigns and the public side of a fan's
 * profile. All tests share one platform that isn't reset between them, so they only read; a test
 * that changed records would affect those after it. The expected ranks and ids come from the demo
 * world that the platform starts with.
 */
import { afterAll, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

const platform = await startForTest();
afterAll(platform.close);

/**
 * With 60 to a page, the hundred listed fans need two pages, of 60 and 40, which the paging test
 * relies on.
 */
const ranking = `query ($cursor: String) {
  artistRankings(artistId: "artist-1") {
    latestRankingPeriod(periodType: monthly) {
      totalUsers
      myRanking { rank previousRank }
      rankings(pageInput: { limit: 60, cursor: $cursor }) { edges { node { ... on RankingUser { rank point } } } pageInfo { hasNextPage endCursor } }
    }
  }
}`;

// The second account stands at 120, beyond the hundred of the list, so its place must be found
// among all 130 fans. An account without a place gets null and no error.
test.each([
  ['rich', { rank: 2, previousRank: 5 }],
  ['edge', { rank: 120, previousRank: 90 }],
  ['empty', null],
])('tells %s where they stand, also behind those whom the list shows', async (account, myRanking) => {
  const ask = await platform.signIn(account);
  const { artistRankings } = await ask(ranking);
  expect(artistRankings.latestRankingPeriod).toMatchObject({ totalUsers: 130, myRanking });
});

test('pages through the best hundred, of whom equals share a rank', async () => {
  const first = (await platform.ask(ranking)).artistRankings.latestRankingPeriod.rankings;
  const second = (await platform.ask(ranking, { cursor: first.pageInfo.endCursor })).artistRankings.latestRankingPeriod.rankings;
  const ranks = [...first.edges, ...second.edges].map(({ node }) => node.rank);
  expect(ranks).toHaveLength(100);
  // Indexes 8 to 11 hold the places around a tie: two fans share rank 10, so the next one has 12
  // and not 11.
  expect(ranks.slice(8, 12)).toEqual([9, 10, 10, 12]);
  expect([first, second].map(({ pageInfo }) => pageInfo.hasNextPage)).toEqual([true, false]);
});

test('lists running campaigns, and those in which the viewer takes part', async () => {
  const query = `{ organization {
    campaigns(pageInput: { limit: 100 }) { edges { node { ... on Campaign { id } } } }
    entryCampaignRankings { id myRank { ... on EntryCampaignUserMyRank { rank } ... on EntryCampaignArtistMyRank { artistId } } }
  } }`;
  // Signs in and runs the query as that account, since the second list depends on the viewer.
  const asked = async (account: string) => (await (await platform.signIn(account))(query)).organization;
  const { campaigns, entryCampaignRankings } = await asked('rich');
  const ids = campaigns.edges.map(({ node }: { node: { id: string } }) => node.id);
  expect(ids).toHaveLength(50);
  expect(ids).not.toContain('campaign-over');
  // The match is exact: a fan's place has only the field of the first fragment, and an artist's
  // place, further down, only that of the second.
  expect(entryCampaignRankings).toContainEqual({ id: 'campaign-fans', myRank: { rank: 3 } });
  expect(entryCampaignRankings.map(({ id }: { id: string }) => id)).not.toContain('campaign-over');
  // Taking part in nothing gives an empty list, not null.
  expect((await asked('empty')).entryCampaignRankings).toEqual([]);
  expect((await asked('artist')).entryCampaignRankings).toContainEqual({ id: 'campaign-both', myRank: { artistId: 'artist-1' } });
});

test('shows others the ranks of a fan, and the items set in the profile', async () => {
  const query = `query ($id: ID, $userId: String) {
    user(id: $id) { displayName customProfile { avatarItem { id } wallpaperItem { id } } }
    organization { entryCampaignRankings(id: $id) { myRank { ... on EntryCampaignUserMyRank { displayName rank } } } }
    organizationArtistRankings(userId: $userId) {
      edges { node { ... on Ranking { artistId latestRankingPeriod(periodType: monthly) { myRanking(userId: $userId) { rank } } } } }
    }
  }`;
  // The same id goes in under two names, as profile and campaigns take `$id` and the artist
  // rankings `$userId`. No account is signed in, so the places can't come from a session.
  const seen = (id: string) => platform.ask(query, { id, userId: id });
  const { user, organization, organizationArtistRankings } = await seen('user-edge');
  expect(user.customProfile).toEqual({ avatarItem: { id: 'figure-star' }, wallpaperItem: null });
  expect(organization.entryCampaignRankings).toEqual([{ myRank: { displayName: 'はると', rank: 33 } }]);
  // The same rank 120 as in the first test, here found through the argument.
  expect(organizationArtistRankings.edges).toContainEqual({
    node: { artistId: 'artist-1', latestRankingPeriod: { myRanking: { rank: 120 } } },
  });
  // A profile with no items set differs from having no custom profile: the first gives an object
  // with two nulls, the second null itself.
  expect((await seen('user-other')).user.customProfile).toEqual({ avatarItem: null, wallpaperItem: null });
  expect((await seen('user-empty')).user.customProfile).toBeNull();
  // An artist who is no fan as well.
  expect((await seen('artist-2')).user.displayName).toBe('Minamo');
});

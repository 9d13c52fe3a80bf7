/*
 * Checks, on a platform started with the "organization" manifest, what a fan gets from the artists
 * they follow, that a feed is closed to others, and that a comment can be liked by its id alone.
 * Each test begins from a reset platform and signs in as a fan who follows nobody.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  // The variable is set before the module is loaded, so code that reads it while loading sees this
  // value. That is why the import at the top is for the type only and the real one happens here.
  vi.stubEnv('MANIFEST', 'organization');
  platform = await (await import('../testing/startForTest.ts')).startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const home = `{
  user { feeds(type: post, pageInput: { limit: 100 }) { edges { node { ... on Feed { id type data { ... on Post { artistId } } } } } } }
  organization {
    followArtistGachas { edges { node { ... on Gacha { artist { id } } } } }
    followArtistMissions(typeFilter: [quiz]) { edges { node { ... on Mission { type artist { id } } } } }
  }
}`;

type Page<Node> = { edges: { node: Node }[] };
type Post = { data: { artistId: string } };

/**
 * A set, because an artist with several posts would otherwise appear several times.
 */
const authors = (answer: { user: { feeds: Page<Post> } }) =>
  new Set(answer.user.feeds.edges.map(({ node }) => node.data.artistId));

test('a fan hears of the artists whom they follow, and of nobody else', async () => {
  const ask = await platform.signIn('empty');
  const nothing = { followArtistGachas: { edges: [] }, followArtistMissions: { edges: [] } };
  expect(await ask(home)).toEqual({ user: { feeds: { edges: [] } }, organization: nothing });

  for (const artistId of ['artist-1', 'artist-3']) await ask(`mutation { follow(artistId: "${artistId}") { id } }`);
  const answer = await ask(home);
  expect(authors(answer)).toEqual(new Set(['artist-1', 'artist-3']));
  const { followArtistGachas, followArtistMissions } = answer.organization;
  expect(followArtistGachas.edges[0]).toEqual({ node: { artist: { id: 'artist-1' } } });
  expect(followArtistMissions.edges[0]).toEqual({ node: { type: 'quiz', artist: { id: 'artist-1' } } });

  // Blocking has to take effect although the fan still followed the artist a moment ago.
  await ask('mutation { blockUser(id: "artist-1") { id } }');
  const later = await ask(home);
  expect(authors(later)).toEqual(new Set(['artist-3']));
  // Both lists are empty again, so the gachas and missions seen before came from artist-1 and none
  // from artist-3.
  expect(later.organization).toEqual(nothing);
});

test('nobody reads the feed of somebody else', async () => {
  const ask = await platform.signIn('empty');
  // The field is null rather than an empty list, which tells a refused feed from one without news.
  expect(await ask('{ user(id: "user-rich") { feeds { edges { cursor } } } }')).toEqual({ user: { feeds: null } });
});

test('a comment can be liked without knowing where it stands', async () => {
  const ask = await platform.signIn('empty');
  // Passes the comment's id and nothing about the mission it belongs to.
  const like = (act: string) => ask(`mutation { ${act}(id: "mission-comment-64") { isLike likeCount } }`);
  expect((await like('likeComment')).likeComment).toEqual({ isLike: true, likeCount: 1 });
  expect((await like('unlikeComment')).unlikeComment).toEqual({ isLike: false, likeCount: 0 });
  await expect(ask('mutation { likeComment(id: "nothing") { id } }')).rejects.toThrow();
});

/*
 * Drives the follow, unfollow and block mutations through the GraphQL API and compares what a fan
 * can read before and after. The tests share one platform, which starts once and closes at the
 * end. Both tests write to it, so a reset is requested ahead of each.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
// The promise is returned so that the runner waits for the reset before the test starts.
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

/**
 * Reads the fan's list and the artist's fields in one query, so a change that reaches only one of
 * the two sides is noticed.
 */
const followState = `{ user { organizationFollowees { edges { node { id } } } blockedUsers }
  artist(id: "artist-1") { isBlocked follower { id artistId } } }`;
const followFields = '{ id artist { follower { id } } user { id } }';

test('following twice makes one follow, and blocking ends it', async () => {
  const ask = await platform.signIn('empty');
  const none = {
    user: { organizationFollowees: { edges: [] }, blockedUsers: null },
    artist: { isBlocked: false, follower: null },
  };
  expect(await ask(followState)).toEqual(none);

  // The id consists of fan and artist, which is why a repeated follow is expected to give the same
  // one.
  const id = 'user-empty:artist-1';
  for (let time = 1; time <= 2; time += 1)
    expect((await ask(`mutation { follow(artistId: "artist-1") ${followFields} }`)).follow).toMatchObject({
      id,
      artist: { follower: { id } },
    });
  expect((await ask(followState)).user.organizationFollowees.edges).toEqual([{ node: { id } }]);
  // The second round finds no follow left and must still answer with the same id.
  for (let time = 1; time <= 2; time += 1)
    expect((await ask(`mutation { unfollow(artistId: "artist-1") ${followFields} }`)).unfollow).toMatchObject({
      id,
      artist: { follower: null },
    });
  expect(await ask(followState)).toEqual(none);

  await ask(`mutation { follow(artistId: "artist-1") ${followFields} }`);
  await ask('mutation { blockUser(id: "artist-1") { id } }');
  expect(await ask(followState)).toMatchObject({
    user: { organizationFollowees: { edges: [] }, blockedUsers: ['artist-1'] },
    artist: { isBlocked: true, follower: null },
  });
});

test('threads and comments by somebody blocked are hidden', async () => {
  const ask = await platform.signIn('edge');
  const threads = `{ artistThreadChannels(inputs: { artistId: "artist-1" }, pageInput: { limit: 100 }) {
    edges { node { ... on ArtistThreadChannel { id createdByUser { id } latestComment { commenter { ... on User { id } } } } } } } }`;
  // Splitting at the quoted id gives one piece more than there are matches: two matches make three
  // pieces, so 2.
  const count = async (person: string) => JSON.stringify(await ask(threads)).split(`"${person}"`).length - 1;
  // Without this check, the zero below would also pass if the person had written nothing.
  expect(await count('fan-08')).toBeGreaterThan(1);
  await ask('mutation { blockUser(id: "fan-08") { id } }');
  expect(await count('fan-08')).toBe(0);
});

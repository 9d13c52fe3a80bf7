/*
 * Checks the mutations of threads against a platform that is started once and reset before each
 * test, so tests may change records without disturbing one another. The table tries mutations as
 * different accounts and expects either success or a certain error code. The later tests look at
 * what a mutation leaves behind, sometimes after preparing a record through `control`.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

/**
 * Gives the function that sends queries as an account. It is a plain value for a guest and a
 * promise for the others, so callers await it either way.
 */
const signIn = (account: string) => (account === 'guest' ? platform.ask : platform.signIn(account));
const create = (more: string) =>
  `mutation { createArtistThreadChannel(inputs: { artistId: "artist-1", status: published, ${more} }) { id isPremium category } }`;
/**
 * Sends neither category nor thumbnail unless `more` does, which the test of the emptied category
 * relies on.
 */
const update = (id: string, more: string) =>
  `mutation { updateArtistThreadChannel(id: "${id}", inputs: { status: published, name: "b", ${more} }) { name category thumbnail { uri } } }`;
/**
 * `more` lands inside the inputs, for example a `replyToId` that turns the comment into a reply.
 */
const commentMutation = (threadId: string, more = '') =>
  `mutation { createArtistThreadComment(id: "${threadId}", inputs: { content: "やあ" ${more} }) { id } }`;
const readMutation = (id: string) => `mutation { updateUserUnread(inputs: { artistId: "artist-1", parentId: "${id}",
  userUnreadType: artist_thread }) { unreadMentionCount totalUnreadMentionCount } }`;

/**
 * Both required texts, for the cases in which something else decides the outcome.
 */
const words = 'name: "a", description: "a"';
// Each row has the account, words for the test's name, the mutation and the expected error code,
// or undefined for success. The blank title holds an ordinary and a full-width space, and `\\n`
// reaches GraphQL as an escaped line break, so both must count as empty. Where "edge" can't open
// 'thread-member', 'NOT_FOUND' is expected and not 'FORBIDDEN', since requireThread treats such a
// thread as missing.
test.each([
  ['rich', 'a members-only thread', create(`${words}, isPremium: true`), undefined],
  ['artist', 'a members-only thread', create(`${words}, isPremium: true`), undefined],
  ['edge', 'a members-only thread', create(`${words}, isPremium: true`), 'FORBIDDEN'],
  ['edge', 'an open thread', create(words), undefined],
  ['guest', 'an open thread', create(words), 'UNAUTHENTICATED'],
  ['rich', 'a thread without a title', create('name: " 　", description: "a"'), 'BAD_USER_INPUT'],
  ['rich', 'a thread without a text', create('name: "a", description: "\\n"'), 'BAD_USER_INPUT'],
  ['rich', 'a change of the own thread', update('thread-mine', 'description: "b"'), undefined],
  ['edge', 'a change of another one’s', update('thread-mine', 'description: "b"'), 'FORBIDDEN'],
  ['artist', 'the end of another one’s', 'mutation { archiveArtistThreadChannel(id: "thread-mine") { id } }', 'FORBIDDEN'],
  ['other', 'a comment among members', commentMutation('thread-member'), undefined],
  ['edge', 'a comment among members', commentMutation('thread-member'), 'NOT_FOUND'],
  ['edge', 'a like among members', 'mutation { likeArtistThreadChannel(id: "thread-member") { id } }', 'NOT_FOUND'],
  [
    'edge',
    'the end of notifications among members',
    'mutation { updateArtistThreadMuteStatus(id: "thread-member") { id } }',
    'NOT_FOUND',
  ],
])('%s sends %s', async (account, _, mutation, errorCode) => {
  // Only the sign-in is awaited here. `answer` stays a promise, as `rejects` needs one to examine.
  const answer = (await signIn(account))(mutation);
  if (errorCode) await expect(answer).rejects.toMatchObject({ extensions: { errorCode } });
  else await answer;
});

test('a change without a category empties it, one without a picture keeps that', async () => {
  const ask = await platform.signIn('rich');
  // Gives the thread a picture that can be kept; the mutation below mentions neither picture nor
  // category.
  await platform.control('records', { type: 'ArtistThreadChannel', id: 'thread-mine', set: { thumbnail: '/storage/x.webp' } });
  const { updateArtistThreadChannel } = await ask(update('thread-mine', 'description: "b"'));
  expect(updateArtistThreadChannel).toMatchObject({
    name: 'b',
    category: null,
    thumbnail: { uri: expect.stringContaining('x.webp') },
  });
});

test('an archived thread is gone for everyone, its mentions too, and queries for it get null, not an error', async () => {
  const [rich, edge] = [await platform.signIn('rich'), await platform.signIn('edge')];
  // Only the author may archive a thread, so it's made the thread of this user first.
  await platform.control('records', { type: 'ArtistThreadChannel', id: 'thread-unread', set: { authorId: 'user-rich' } });
  await rich('mutation { archiveArtistThreadChannel(id: "thread-unread") { id } }');
  const query = `{ artistThreadChannel(id: "thread-unread") { id }
    artistThreadChannelComment(id: "thread-unread", commentId: "thread-unread-40") { id } artist(id: "artist-1") { totalUnreadMentionCount } }`;
  for (const ask of [rich, edge, platform.ask]) {
    // This user starts with three unread mentions in the thread, so a total of 0 shows that those
    // of an archived thread no longer count.
    const gone = { artistThreadChannel: null, artistThreadChannelComment: null, artist: { totalUnreadMentionCount: 0 } };
    expect(await ask(query)).toEqual(gone);
  }
});

test('replies count as mentions until the thread is read', async () => {
  const [rich, other] = [await platform.signIn('rich'), await platform.signIn('other')];
  const { createArtistThreadComment: comment } = await rich(commentMutation('thread-mine'));
  await other(commentMutation('thread-mine', `replyToId: "${comment.id}"`));
  const { artist } = await rich('{ artist(id: "artist-1") { totalUnreadMentionCount } }');
  // Reading moves the thread's `lastReadAt` to now, which removes its one mention: 3 elsewhere + 1
  // here = 4 before, and 3 after.
  const { updateUserUnread } = await rich(readMutation('thread-mine'));
  // Three stood elsewhere before.
  expect([artist, updateUserUnread]).toEqual([
    { totalUnreadMentionCount: 4 },
    { unreadMentionCount: 0, totalUnreadMentionCount: 3 },
  ]);
});

/*
 * Checks what queries of threads show to different accounts: members-only content, unread
 * mentions, the counts after a user has left, and the filters of the list. The platform is started
 * once and reset before each test. Answers are mostly read through the API, while the test of
 * leaving also looks into the stores.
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
 * `options` is inserted as raw GraphQL. The limit of 100 lets the tests search the list without
 * turning pages.
 */
const list = (options = '') =>
  `{ artistThreadChannels(inputs: { artistId: "artist-1", options: { ${options} } }, pageInput: { limit: 100 }) {
    edges { node { ... on ArtistThreadChannel { id description latestComment { id } } } } } }`;

type Row = { id: string; description: string; latestComment: object | null };
const rows = (answer: { artistThreadChannels: { edges: { node: Row }[] } }) =>
  answer.artistThreadChannels.edges.map(({ node }) => node);

test.each([
  ['rich', 'who is a member', true],
  ['other', 'who is a member', true],
  ['artist', 'whose thread it is', true],
  ['edge', 'who is none', false],
  ['a guest', 'who is nobody', false],
])('a members-only thread and %s, %s', async (account, _, isOpen) => {
  const ask = account === 'a guest' ? platform.ask : await platform.signIn(account);
  const listed = rows(await ask(list())).find(({ id }) => id === 'thread-member');
  // A listed thread with blanked fields and a thread missing from the list both give false, so the
  // test accepts either way of hiding it.
  expect([!!listed?.description, !!listed?.latestComment]).toEqual([isOpen, isOpen]);
  const { artistThreadChannel } = await ask('{ artistThreadChannel(id: "thread-member") { comments { edges { cursor } } } }');
  // If the thread itself is null, `?? 0` makes that count as no comments.
  expect(artistThreadChannel?.comments.edges.length ?? 0).toBe(isOpen ? 6 : 0);
});

test('answers to what a fan wrote count as mentions, in their thread and in all of the artist', async () => {
  const mentions = '{ artistThreadChannel(id: "thread-unread") { userUnread { unreadMentionCount totalUnreadMentionCount } } }';
  const rich = await platform.signIn('rich');
  // The total equals the thread's own count, so no other thread of this artist holds unread
  // mentions for this user.
  expect((await rich(mentions)).artistThreadChannel.userUnread).toEqual({ unreadMentionCount: 3, totalUnreadMentionCount: 3 });
  const edge = await platform.signIn('edge');
  expect((await edge(mentions)).artistThreadChannel.userUnread).toEqual({ unreadMentionCount: 0, totalUnreadMentionCount: 0 });
});

test('who leaves takes along all comments and replies, and the replies to them', async () => {
  const read = `{ artistThreadChannel(id: "thread-unread") { commentCount latestComment { id } }
    answered: artistThreadChannelComment(id: "thread-unread", commentId: "thread-unread-50") { ... on Comment { replyCount } } }`;
  // Hands the newest comment and one reply to the user who is about to leave, so that the latest
  // comment and both counts have to change.
  const patch = (id: string) => platform.control('records', { type: 'Comment', id, set: { authorId: 'user-rich' } });
  await Promise.all([patch('thread-unread-65'), patch('thread-unread-50-reply-001')]);
  const rich = await platform.signIn('rich');
  await rich('mutation { deactivateUser(inputs: { reasonNumber: 1 }) { id } }');
  // The user loses thread-unread-65, handed over above, and thread-unread-40, which was theirs
  // already: 65 - 2 = 63 comments, with thread-unread-64 now the latest. The reply handed over
  // takes one off `replyCount`.
  expect(await platform.ask(read)).toEqual({
    artistThreadChannel: { commentCount: 63, latestComment: { id: 'thread-unread-64' } },
    answered: { replyCount: 119 },
  });
  // The platform runs in this process, so the import gives the very store it uses. That shows the
  // records are gone and not just hidden.
  const { comments } = await import('../world/comments.ts');
  // This one is rich's own, with three answers.
  expect(comments.where(({ parentId }) => parentId === 'thread-unread-40')).toEqual([]);
  // Leaving reaches beyond threads: the user's replies to posts go, too.
  const { postReplies } = await import('../world/posts.ts');
  expect(postReplies.where(({ authorId }) => authorId === 'user-rich')).toEqual([]);
});

test.each([
  ['filter: my_thread', ['thread-mine']],
  ['filter: my_comment', ['thread-unread']],
  ['filter: official', ['thread-official']],
  ['filter: event, orderBy: comment_count', ['thread-unread', 'thread-official']],
])('%s', async (options, first) => {
  const ask = await platform.signIn('rich');
  const found = rows(await ask(list(options))).map(({ id }) => id);
  // Compares only the head of the list, so other matches may follow. Order counts: in the last
  // row, the thread with more comments has to come first.
  expect(found.slice(0, first.length)).toEqual(first);
});

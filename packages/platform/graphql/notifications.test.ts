/*
 * Checks against a running test platform who finds which notifications, and when. The tests write
 * records and move the clock through test control, then read the list as a signed-in fan or a
 * guest. The platform is started once and reset before each test, so a record made in one test
 * doesn't reach the next.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const read = `{ organization {
  notifications(pageInput: { limit: 100 }) { edges { node { ... on Notification { id link } } } }
  notification(id: "notice-plain") { id }
} }`;

type Ask = typeof platform.ask;
/**
 * Gives the bare nodes, so that a test can compare ids and links without the wrapping of edges.
 */
const readNotifications = async (ask: Ask) =>
  (await ask(read)).organization.notifications.edges.map(({ node }: { node: { link: string } }) => node);

test.each([
  ['rich', 65, true],
  ['other', 0, false],
  [null, 0, false],
])('%s finds %i notifications', async (account, count, isTheirs) => {
  const ask = account ? await platform.signIn(account) : platform.ask;
  const { organization } = await ask(read);
  // The query asks for up to 100 rows, so the 65 of the first case fit on one page.
  expect(organization.notifications.edges).toHaveLength(count);
  expect(Boolean(organization.notification)).toBe(isTheirs);
});

test('a notification dated ahead appears at its time', async () => {
  const date = Date.now() + 3_600_000;
  const set = { userId: 'user-empty', title: 'Later', body: '', link: null, date };
  await platform.control('records', { type: 'Notification', id: 'later', set });
  const ask = await platform.signIn('empty');
  expect(await readNotifications(ask)).toEqual([]);
  // One millisecond more than the hour by which the notice is dated ahead, so its date has passed
  // even if the two clocks started together.
  await platform.control('clock', { advanceMs: 3_600_001 });
  // This fan follows nobody, and so gets no other notices.
  expect(await readNotifications(await platform.signIn('empty'))).toEqual([{ id: 'later', link: null }]);
});

test('a reply notifies the author of the comment, unless they replied themselves or have muted the thread', async () => {
  const [edge, other] = [await platform.signIn('edge'), await platform.signIn('other')];
  const addComment = (ask: Ask, replyToId?: string) =>
    ask(`mutation ($inputs: CommunityCommentInput!) { createArtistThreadComment(id: "thread-quiet", inputs: $inputs) { id } }`, {
      inputs: { content: 'hello', replyToId },
    });
  const { createArtistThreadComment: comment } = await addComment(edge);
  // The author replies to their own comment, which must leave their list empty.
  await addComment(edge, comment.id);
  expect(await readNotifications(edge)).toEqual([]);
  await addComment(other, comment.id);
  // The link leads to the comment that was answered, not to the reply.
  const expected = [expect.objectContaining({ link: `/threads/thread-quiet/comments/${comment.id}` })];
  expect(await readNotifications(edge)).toEqual(expected);
  await platform.control('records', { type: 'ThreadVisit', id: 'user-edge:thread-quiet', set: { isMuted: true } });
  await addComment(other, comment.id);
  // The second reply came after muting. The list still holds the notice of the first one, and
  // nothing was added.
  expect(await readNotifications(edge)).toEqual(expected);
});

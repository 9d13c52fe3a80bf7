/*
 * Checks how posts are created, scheduled, edited and deleted, by asking a running platform as
 * artist and as fan. Time is moved with the `clock` control instead of waiting. The platform runs
 * in the same process as the tests, so they can import the store of notifications and look into it
 * directly.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const create = 'mutation ($inputs: CreatePostInput!) { createPost(inputs: $inputs) { id status isPremium planId } }';
const update =
  'mutation ($id: ID!, $inputs: UpdatePostInput!) { updatePost(postId: $id, inputs: $inputs) { status content isPremium planId publishedAt } }';
/**
 * The smallest form that is accepted; the cases below spoil one thing each.
 */
const text = { content: 'おはよう', resourceType: 'text', resource: {}, resources: [] };

// Two videos are refused just like none, because a post takes exactly one source. The foreign
// sound does have an address, so it gets past the check for a missing one and fails when the
// upload is looked up.
test.each([
  ['an empty text', { content: ' ' }, 'content'],
  ['a missing video', { resourceType: 'video' }, 'resource.videoId'],
  ['two videos', { resourceType: 'video', resource: { videoId: 'a', tmpPath: 'tmp/1' } }, 'resource.videoId'],
  ['a sound from elsewhere', { resourceType: 'sound', resource: { uri: 'https://example.com/a.mp3' } }, 'resource.uri'],
  ['the plan of another artist', { isPremium: true, planId: 'plan-minamo' }, 'planId'],
])('no post with %s', async (_, more, field) => {
  const ask = await platform.signIn('artist');
  const refused = { extensions: { exception: { details: [{ path: field.split('.') }] } } };
  await expect(ask(create, { inputs: { ...text, ...more } })).rejects.toMatchObject(refused);
});

test('a post waits for its moment, can be moved until then, and is told to followers once', async () => {
  const ask = await platform.signIn('artist');
  const hour = 3_600_000;
  const publishedAt = Date.now() + hour;
  const { id, status } = (await ask(create, { inputs: { ...text, publishedAt } })).createPost;
  expect(status).toBe('scheduled');
  const read = async () => (await (await platform.signIn('rich'))('query ($id: ID!) { post(id: $id) { id } }', { id })).post;

  // The post moves from one hour ahead to two. At 1.5 hours the old moment has passed and the post
  // must still be hidden; at 2.5 hours it is out.
  await ask(update, { id, inputs: { publishedAt: publishedAt + hour } });
  await platform.control('clock', { advanceMs: 1.5 * hour });
  expect(await read()).toBeNull();
  await platform.control('clock', { advanceMs: hour });
  expect(await read()).toEqual({ id });
  // Reading again must not tell the followers a second time; the count below would then be 2.
  await read();
  const { notifications } = await import('../world/notifications.ts');
  expect(notifications.where(({ userId, link }) => userId === 'user-rich' && link === `/posts/${id}`)).toHaveLength(1);

  // Once the post is out, a new time is refused together with the rest of the edit.
  const moved = ask(update, { id, inputs: { content: 'あとで', publishedAt: publishedAt + 9 * hour } });
  await expect(moved).rejects.toThrow('すでに公開');
  const audience = { isPremium: true, planId: null };
  // The form sends the unchanged time along. That is no move, so the other changes go through, and
  // a premium post without a plan reads back with a null `planId`.
  const kept = await ask(update, { id, inputs: { content: 'こんばんは', ...audience, publishedAt: publishedAt + hour } });
  expect(kept.updatePost).toEqual({ ...audience, content: 'こんばんは', status: 'published', publishedAt: publishedAt + hour });
});

test('only its artist changes or deletes a post, and with it go its notifications', async () => {
  const remove = 'mutation { deletePost(postId: "post-images") { id replyCount } }';
  const edit = { id: 'post-images', inputs: { content: 'x' } };
  const [fan, other, artist] = [await platform.signIn('rich'), await platform.signIn('other'), await platform.signIn('artist')];
  // Neither account owns the post, so both are turned away from deleting and from editing.
  for (const ask of [fan, other]) {
    await expect(ask(remove)).rejects.toThrow();
    await expect(ask(update, edit)).rejects.toThrow();
  }
  const { notifications } = await import('../world/notifications.ts');
  // A function, because the links have to be read afresh after the deletion.
  const links = () => notifications.all().map(({ link }) => link);
  expect(links()).toContain('/posts/post-images');
  await artist(remove);
  expect((await fan('{ post(id: "post-images") { id } }')).post).toBeNull();
  expect(links()).not.toContain('/posts/post-images');
  // The two ids differ by one letter, and the other post's notification has to stay.
  expect(links()).toContain('/posts/post-image');
});

/*
 * Checks who can see, open and like posts, from guests to the artist, and how memberships,
 * publication times and blocks change that. The tests ask the same query from several accounts and
 * compare the answers. The platform is shared and reset before each test, while posts and plans
 * come from its prepared data.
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
 * A guest is the platform's plain ask, without a session.
 */
const signIn = async (account: string) => (account === 'guest' ? platform.ask : platform.signIn(account));
const media = '{ isAccessible resource { uri videoId } resources { uri } }';
const memberPosts = ['post-member', 'post-member-sound', 'post-member-video', 'post-plan', 'post-standard'];
/**
 * Matches what would give away the real file in an answer, whichever field it turns up in.
 */
const hidden = /storage|starlight-mv/;

test.each([
  ['guest', []],
  ['edge', []],
  ['other', ['post-member', 'post-member-sound', 'post-member-video']],
  ['rich', ['post-member', 'post-member-sound', 'post-member-video', 'post-standard']],
  ['artist', memberPosts],
])('of the posts for members, %s can open %j, and gets no file URL of the others', async (account, opened) => {
  const ask = await signIn(account);
  for (const id of memberPosts) {
    const { post } = await ask(`{ post(id: "${id}") ${media} }`);
    // The id is compared along with the rest so that a failure names the post. Access and the
    // presence of a file URL must agree: both for an opened post, neither for a closed one.
    expect([id, post.isAccessible, hidden.test(JSON.stringify(post))]).toEqual([id, opened.includes(id), opened.includes(id)]);
    // Liking follows the same rule as opening, so the mutation is tried on closed posts too.
    const like = ask(`mutation { likePost(postId: "${id}") { id isLike } }`);
    if (opened.includes(id)) expect(await like).toEqual({ likePost: { id, isLike: true } });
    else await expect(like).rejects.toThrow();
  }
});

test('a text for members reaches nobody else, the words beside a picture do', async () => {
  const words = async (account: string) => {
    const { post } = await (await signIn(account))('{ post(id: "post-standard") { content } }');
    return post.content;
  };
  const caption = await words('guest');
  expect(caption).toEqual(expect.any(String));
  // Turns the picture post into a text post with the same words. Now the words themselves are for
  // members, and the expected answers change with nothing but the type.
  await platform.control('records', { type: 'Post', id: 'post-standard', set: { resourceType: 'text', resource: null } });
  expect([await words('guest'), await words('edge'), await words('rich')]).toEqual([null, null, caption]);
});

test('a dearer plan opens what is meant for a cheaper one, as soon as the fan has joined', async () => {
  const ask = await platform.signIn('edge');
  await ask('mutation { startSubscription(artistId: "artist-1", planId: "plan-premium") { id } }');
  // No new sign-in is needed: the same session opens posts for all members and those for
  // particular plans.
  for (const id of memberPosts) expect((await ask(`{ post(id: "${id}") { isAccessible } }`)).post.isAccessible).toBe(true);
});

test('a scheduled post reaches only its artist until its hour', async () => {
  // One row is enough, since the test asks which post comes first.
  const first = 'pageInput: { limit: 1 }';
  const seen = async (account: string) => {
    const ask = await signIn(account);
    const { post, artist } = await ask(
      `{ post(id: "post-soon") { status } artist(id: "artist-1") {
        fans: posts(${first}) { edges { node { id } } }
        own: posts(${first}, status: [scheduled, published]) { edges { node { id } } } } }`,
    );
    return [post?.status, artist.fans.edges[0].node.id, artist.own.edges[0].node.id];
  };
  // For a fan the scheduled post doesn't exist, and asking for the scheduled status doesn't reveal
  // it either.
  expect(await seen('rich')).toEqual([undefined, 'post-images', 'post-images']);
  // The artist finds it by id and in the list that asks for it, but the default list leaves it out
  // for them as well.
  expect(await seen('artist')).toEqual(['scheduled', 'post-images', 'post-soon']);
  // One hour and one second.
  await platform.control('clock', { advanceMs: 3_601_000 });
  expect(await seen('guest')).toEqual(['published', 'post-soon', 'post-soon']);
  // Undoes the shift above, so the clock ends where it began.
  await platform.control('clock', { advanceMs: -3_601_000 });
});

test('replies by blocked fans and posts by blocked artists are hidden', async () => {
  const ask = await platform.signIn('rich');
  const read = async () => {
    const { post } = await ask('{ post(id: "post-image") { replyCount replies { edges { node { id } } } } }');
    // Gives null when the post itself is hidden, otherwise the count and the number of listed
    // replies, which should agree.
    return post && [post.replyCount, post.replies.edges.length];
  };
  const { replyPost } = await (await platform.signIn('other'))(
    'mutation { replyPost(inputs: { postId: "post-image", content: " わたしも！ " }) { id content } }',
  );
  // The spaces around the text are gone.
  expect(replyPost.content).toBe('わたしも！');
  expect(await read()).toEqual([2, 2]);
  // Only the author may delete a reply; the fan asking here is somebody else.
  await expect(ask(`mutation { deletePostReply(id: "${replyPost.id}") { id } }`)).rejects.toThrow();
  const { blockUser } = await ask('mutation { blockUser(id: "user-other") { blockedUsers } }');
  expect(blockUser.blockedUsers).toEqual(['user-other']);
  // The blocked fan's reply leaves both the list and the count.
  expect(await read()).toEqual([1, 1]);
  await ask('mutation { blockUser(id: "artist-1") { id } }');
  expect(await read()).toBeNull();
});

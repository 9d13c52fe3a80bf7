/*
 * Serves posts and their replies, and decides what a viewer gets of each. Two questions are kept
 * apart: isVisibleTo says whether a post exists for the viewer at all, and canOpen whether they
 * get its full content. Reading a visible but closed post works, with placeholders; liking and
 * replying go through requirePost, which demands both. Replies inherit the rule of their post.
 */
import { preview } from '../storage/preview.ts';
import { now } from '../world/clock.ts';
import { isFollowing } from '../world/follows.ts';
import { setLike } from '../world/likes.ts';
import { type Artist, artists, type User, users } from '../world/people.ts';
import { canOpen, isScheduled, isVisibleTo, type Post, type PostReply, postReplies, posts, repliesTo } from '../world/posts.ts';
import { newId } from '../world/store.ts';
import { readContent } from './comments.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { likeFields } from './likes.ts';
import { type PageInput, page } from './page.ts';
import { notFound, Refusal } from './refusal.ts';

interface PostFilter {
  pageInput?: PageInput | null;
  resourceType?: Post['resourceType'] | null;
  status?: ('published' | 'scheduled')[] | null;
}

/**
 * Worked out on each read, so a scheduled post becomes published without anything being written.
 */
const statusOf = (post: Post) => (isScheduled(post) ? 'scheduled' : 'published');

const membersOnly = () =>
  new Refusal({ ja: 'メンバー限定のポストです。', en: 'This post is for members only.' }, { errorCode: 'MEMBERS_ONLY' });

/**
 * A hidden post and an unknown id both give null, so the answer doesn't tell that a hidden one
 * exists.
 */
function findPost(id: string, { account }: Context) {
  const post = posts.get(id);
  return post && isVisibleTo(account?.id, post) ? post : null;
}

/**
 * The order matters: a post hidden from the viewer is reported as not found, and only a visible
 * one may be reported as for members only.
 */
function requirePost(id: string, context: Context) {
  const post = findPost(id, context);
  if (!post) throw notFound();
  if (!canOpen(viewerId(context), post)) throw membersOnly();
  return post;
}

/**
 * Checks the post as well, or a fan could like replies under a post that they can't open.
 */
function requireReply(id: string, context: Context) {
  const reply = postReplies.get(id);
  if (!reply) throw notFound();
  requirePost(reply.postId, context);
  return reply;
}

/**
 * Called with true or false when the resolvers are built, and gives one mutation for each
 * direction.
 */
const likePost =
  (liked: boolean) =>
  (_: unknown, { postId }: { postId: string }, context: Context) =>
    setLike(posts, requirePost(postId, context), viewerId(context), liked);

const likeReply =
  (liked: boolean) =>
  (_: unknown, { id }: { id: string }, context: Context) =>
    setLike(postReplies, requireReply(id, context), viewerId(context), liked);

export const postResolvers: Resolvers = {
  Query: { post: (_: unknown, { id }: { id: string }, context) => findPost(id, context) },

  Artist: {
    // Without a status, or with an empty list of them, only published posts are returned.
    // Scheduled ones have to be asked for and still pass isVisibleTo.
    posts: ({ id }: Artist, { pageInput, resourceType, status }: PostFilter, { account }) =>
      page(
        posts.where(
          (post) =>
            post.artistId === id &&
            isVisibleTo(account?.id, post) &&
            (!resourceType || post.resourceType === resourceType) &&
            (status?.length ? status : ['published']).includes(statusOf(post)),
        ),
        pageInput,
        // A list with scheduled posts begins with the one written last, however far off its publication is.
        { by: ({ createdAt, publishedAt }) => (status?.includes('scheduled') ? createdAt : publishedAt) },
      ),
  },

  User: {
    feeds({ id }: User, { type, pageInput }: { type?: 'comment' | 'post' | null; pageInput?: PageInput }, { account }) {
      // Null for guests and for anybody who asks about another user.
      if (id !== account?.id) return null;
      // Scheduled posts are excluded separately, because isVisibleTo lets an artist see their own
      // before the hour.
      const isNews = (post: Post) => isFollowing(id, post.artistId) && !isScheduled(post) && isVisibleTo(id, post);
      // The feed consists of posts only, so the type "comment" gives an empty page. The prefix in
      // the id names the kind of entry.
      const news = posts
        .where((post) => type !== 'comment' && isNews(post))
        .map((post) => ({ __typename: 'Feed', id: `post:${post.id}`, type: 'post', data: post }));
      return page(news, pageInput, { by: ({ data }) => data.publishedAt });
    },
  },

  Post: {
    ...likeFields,
    artist: ({ artistId }: Post) => artists.get(artistId),
    status: statusOf,
    isAccessible: (post: Post, _: unknown, { account }) => canOpen(account?.id, post),
    // The text of a text post is what members pay for; beside an image or a video it only says what they would see.
    content: (post: Post, _: unknown, { account }) =>
      post.resourceType === 'text' && !canOpen(account?.id, post) ? null : post.content,
    // Without access, the client gets a placeholder and never the file's URL.
    resource: (post: Post, _: unknown, { account }) => {
      const { resource, resourceType } = post;
      if (!resource || canOpen(account?.id, post)) return resource;
      // An image is replaced by its preview; a video or sound gets no address at all, but the
      // object stays, so a client can tell that something is there.
      return { uri: resourceType === 'image' ? preview(resource.uri) : null, videoId: null };
    },
    // Keeps the number of pictures the same for everybody, with a preview in place of each closed
    // one.
    resources: (post: Post, _: unknown, { account }) =>
      post.resources.map((uri) => ({ uri: canOpen(account?.id, post) ? uri : preview(uri) })),
    replies: ({ id }: Post, { pageInput }: { pageInput?: PageInput }, { account }) =>
      page(repliesTo(id, account?.id), pageInput, { by: ({ createdAt }) => createdAt }),
    // Counts the same filtered list that replies shows, so replies hidden from the viewer aren't
    // counted.
    replyCount: ({ id }: Post, _: unknown, { account }) => repliesTo(id, account?.id).length,
  },

  PostReply: {
    ...likeFields,
    replyToId: ({ postId }: PostReply) => postId,
    // An author can be an artist or a fan; artists are looked up first.
    responder: ({ authorId }: PostReply) => artists.get(authorId) ?? users.get(authorId),
  },

  Mutation: {
    likePost: likePost(true),
    unlikePost: likePost(false),
    likePostReply: likeReply(true),
    unlikePostReply: likeReply(false),

    replyPost(_: unknown, { inputs }: { inputs: { postId: string; content: string } }, context) {
      // The post is checked before the text, so somebody without access learns nothing about the
      // content rules.
      const { id: postId } = requirePost(inputs.postId, context);
      const content = readContent(inputs.content, { max: 200 });
      return postReplies.put({ id: newId(), postId, authorId: viewerId(context), content, createdAt: now() });
    },

    deletePostReply(_: unknown, { id }: { id: string }, context) {
      const reply = postReplies.get(id);
      // A missing reply has no author and fails here too. The post isn't checked, so authors can
      // remove their replies even after losing access to it.
      if (reply?.authorId !== viewerId(context)) throw notFound();
      postReplies.delete(id);
      return reply;
    },
  },
};

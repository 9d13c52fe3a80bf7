/*
 * Lets artists create, edit and delete their posts. A new post is put together from three parts:
 * the text, the media from `readMedia` and the audience from `readAudience`, which refuses plans
 * of others. An edit reuses the audience part but cannot change the media. A post with a future
 * `publishedAt` is scheduled, and its time can be moved until that moment comes.
 */
import { keepUpload } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { plans } from '../world/memberships.ts';
import { notifications } from '../world/notifications.ts';
import { isScheduled, type Post, postReplies, posts } from '../world/posts.ts';
import { newId } from '../world/store.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import { notFound } from './refusal.ts';

/**
 * In an edit, a field left out (undefined) keeps its stored value; null is not the same for
 * `publishedAt`.
 */
interface PostInput {
  content?: string | null;
  isPremium?: boolean | null;
  planId?: string | null;
  publishedAt?: number | null;
}

interface CreatePostInput extends PostInput {
  resourceType: Post['resourceType'];
  resource?: { uri?: string | null; tmpPath?: string | null; videoId?: string | null } | null;
  resources?: { tmpPath: string }[] | null;
}

const texts = {
  content: localized('本文は1〜10000文字で入力してください。', 'The text must have 1 to 10000 characters.'),
  plan: localized(
    'このプランはありません。公開範囲を選び直してください。',
    'There is no such plan. Please choose the audience again.',
  ),
  video: localized('動画を添付してください。', 'Please attach a video.'),
  sound: localized('音声を添付してください。', 'Please attach a sound.'),
  images: localized('画像は10枚まで添付できます。', 'You can attach up to 10 images.'),
  alreadyPublished: localized('このポストはすでに公開されています。', 'This post is already published.'),
};

function requireOwnPost(id: string, context: Context): Post {
  const post = posts.get(id);
  // A missing post has no `artistId` to match, so it is refused in the same way as a foreign one.
  if (post?.artistId !== viewerArtist(context).id) throw notFound();
  return post;
}

/** The audience of a post. Its plan may have been removed since the form was opened. */
function readAudience({ isPremium, planId }: PostInput, artistId: string): Pick<Post, 'isPremium' | 'planId'> {
  // A post for everybody drops its plan, even if the form still sends one.
  if (!isPremium) return { isPremium: false, planId: undefined };
  // A plan that no longer exists yields undefined here and fails the comparison too. Premium
  // without any plan is allowed.
  assertValid([[!!planId && plans.get(planId)?.artistId !== artistId, 'planId', texts.plan]]);
  return { isPremium: true, planId: planId ?? undefined };
}

/** Accepts no foreign URL: video and sound are the artist's own uploads, or a video of the video service by its id. */
function readMedia(
  { resourceType, resource, resources }: CreatePostInput,
  artistId: string,
): Pick<Post, 'resource' | 'resources'> {
  const { uri, tmpPath, videoId } = resource ?? {};
  // Comparing the two negations catches both none and two: with `videoId` "a" and `tmpPath`
  // "tmp/1" it is false === false, so the video is refused. The limit of 10 holds for every type,
  // even where the images are then ignored.
  assertValid([
    [resourceType === 'sound' && !uri, 'resource.uri', texts.sound],
    [resourceType === 'video' && !tmpPath === !videoId, 'resource.videoId', texts.video],
    [(resources?.length ?? 0) > 10, 'resources', texts.images],
  ]);
  // Functions, not values, so that only the entry for the chosen type runs. Otherwise a text post
  // would also try to keep a sound and a video that it does not have.
  const media = {
    text: () => null,
    image: () => null,
    sound: () => ({ uri: keepUpload(uri ?? '', artistId, 'audio/', 'resource.uri') }),
    video: () => (videoId ? { videoId } : { uri: keepUpload(tmpPath ?? '', artistId, 'video/', 'resource.tmpPath') }),
  };
  const images = resourceType === 'image' ? (resources ?? []) : [];
  return {
    resource: media[resourceType](),
    resources: images.map((image) => keepUpload(image.tmpPath, artistId, 'image/', 'resources')),
  };
}

/** How artists manage their posts. */
export const artistPostResolvers: Resolvers = {
  Mutation: {
    createPost(_: unknown, { inputs }: { inputs: CreatePostInput }, context) {
      const { id: artistId } = viewerArtist(context);
      const { content, resourceType, publishedAt } = inputs;
      // Checked before `readMedia`, so a refused text does not lead to an upload being kept.
      assertValid([[!hasLength(content, 10_000), 'content', texts.content]]);
      // The time is never earlier than now: a missing or past one publishes at once, a later one
      // is kept and makes the post scheduled.
      return posts.put({
        id: newId(),
        artistId,
        content: content ?? '',
        resourceType,
        ...readMedia(inputs, artistId),
        ...readAudience(inputs, artistId),
        createdAt: now(),
        publishedAt: Math.max(publishedAt ?? 0, now()),
        isUntold: true,
      });
    },

    updatePost(_: unknown, { postId, inputs }: { postId: string; inputs: PostInput }, context) {
      const post = requireOwnPost(postId, context);
      const { content, isPremium, publishedAt } = inputs;
      // Null counts as a change: for a scheduled post it becomes 0, which `Math.max` raises to
      // now, and the post is published at once. The same time sent back is no change.
      const isRescheduled = publishedAt !== undefined && publishedAt !== post.publishedAt;
      assertValid([
        [content !== undefined && !hasLength(content, 10_000), 'content', texts.content],
        // The post was published while the artist was still editing it.
        [isRescheduled && !isScheduled(post), 'publishedAt', texts.alreadyPublished],
      ]);
      // Spreading false or undefined adds nothing, so such fields stay as they are. The audience
      // changes only when `isPremium` is sent; a `planId` alone is ignored. `readAudience` runs
      // before the patch, so a refused plan leaves the post untouched.
      return posts.patch(postId, {
        ...(content && { content }),
        ...(typeof isPremium === 'boolean' && readAudience(inputs, post.artistId)),
        ...(isRescheduled && { publishedAt: Math.max(publishedAt ?? 0, now()) }),
      });
    },

    deletePost(_: unknown, { postId }: { postId: string }, context) {
      const post = requireOwnPost(postId, context);
      // The replies go with the post, as they would otherwise point to one that is gone.
      for (const { id } of postReplies.where((reply) => reply.postId === postId)) postReplies.delete(id);
      // Notifications are tied to a post by nothing but their link, so this path must stay the
      // same as the one they are created with.
      for (const { id } of notifications.where(({ link }) => link === `/posts/${postId}`)) notifications.delete(id);
      posts.delete(postId);
      return post;
    },
  },
};

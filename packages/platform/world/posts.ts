import { now } from './clock.ts';
import { follows } from './follows.ts';
import { type Likable, removeLikes } from './likes.ts';
import { memberPlan, plans } from './memberships.ts';
import { notify } from './notifications.ts';
import { artists, hasBlocked, onAccountDeleted } from './people.ts';
import { table, transaction } from './store.ts';

export interface Post extends Likable {
  artistId: string;
  content: string;
  resourceType: 'image' | 'video' | 'sound' | 'text';
  /** URLs of its images. */
  resources: readonly string[];
  /** A video or sound by its URL, a video also by its id at the video service. Old posts have their image here. */
  resource: { uri?: string; videoId?: string } | null;
  /** For members of the artist; with `planId`, for those on that plan or a dearer one. */
  isPremium: boolean;
  planId?: string;
  createdAt: number;
  publishedAt: number;
  /** The followers haven't been notified yet. */
  isUntold?: boolean;
}

export interface PostReply extends Likable {
  postId: string;
  authorId: string;
  content: string;
  createdAt: number;
}

export const posts = table<Post>('Post');
export const postReplies = table<PostReply>('PostReply');

export const isScheduled = ({ publishedAt }: Post) => publishedAt > now();

/** Whether a user (undefined for a guest) can see that the post exists. Before its publication only its artist can. */
export const isVisibleTo = (userId: string | undefined, post: Post) =>
  userId === post.artistId || !(isScheduled(post) || hasBlocked(userId, post.artistId));

/** Whether a user may see the images, hear the sound, like and reply. */
export function canOpen(userId: string | undefined, { artistId, isPremium, planId }: Post) {
  if (!isPremium || userId === artistId) return true;
  const plan = memberPlan(userId, artistId);
  if (!plan || !planId) return Boolean(plan);
  return plan.id === planId || plan.amount > (plans.get(planId)?.amount ?? Infinity);
}

export const repliesTo = (postId: string, userId: string | undefined) =>
  postReplies.where((reply) => reply.postId === postId && !hasBlocked(userId, reply.authorId));

function notifyFollowers({ id, artistId }: Post) {
  const name = artists.get(artistId)?.displayName ?? '';
  for (const { userId } of follows.where((each) => each.artistId === artistId))
    notify(userId, { title: 'ポスト', body: `${name}さんが新しいポストを投稿しました。`, link: `/posts/${id}` });
  posts.patch(id, { isUntold: false });
}

/** Notifies the followers of scheduled posts that are published by now. */
export function settlePosts() {
  const due = posts.where((post) => post.isUntold === true && !isScheduled(post));
  if (due.length) transaction(() => due.forEach(notifyFollowers));
}

onAccountDeleted((userId) => {
  for (const { id } of postReplies.where(({ authorId }) => authorId === userId)) postReplies.delete(id);
  removeLikes(posts, userId);
  removeLikes(postReplies, userId);
});

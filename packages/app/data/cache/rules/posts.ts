/*
 * Gives posts their dates and the title of their plan, and keeps the lists of posts and replies in
 * step with mutations. Creating adds a post where the list's filter fits, updating removes it
 * where the filter no longer does, and the reply count moves together with the reply list.
 */
import type { CacheRules } from '../CacheRules';
import { type Change, matchesFilter } from '../Change';
import { type CacheRecord, type LocalField, moment, timeAgo, timeUntil } from '../localFields';

const planTitle: LocalField = ({ get, record }) => {
  const planId = get('planId');
  // A post without a plan gives an empty text, while a plan that is not found among the artist's
  // plans gives null.
  if (!planId) return '';
  const artist = record('Artist', get<string>('artistId') ?? '');
  const plan = get<CacheRecord[]>('plans', get<CacheRecord>('subscription', artist))?.find(
    (other) => get('planId', other) === planId,
  );
  return get('title', plan) ?? null;
};

/** A list without a status is the one for fans, who see only published posts. */
const matchesStatus = (filter: unknown, status: unknown) => matchesFilter(filter ?? 'published', status);

export const posts: CacheRules = {
  fields: {
    Post: {
      formattedCreatedAt: timeAgo('createdAt'),
      formattedRelativePublishedAt: (source) =>
        (source.get('status') === 'scheduled' ? timeUntil : timeAgo)('publishedAt')(source),
      formattedPublishedAt: moment('publishedAt'),
      planTitle,
    },
    PostReply: { formattedCreatedAt: timeAgo('createdAt') },
  },
  merges: {
    createPost: (change: Change) =>
      change.prepend(change.record('Artist', change.read('artistId')), 'posts', change.result, {
        // Both filters must fit: a scheduled video enters a list of scheduled videos, but not one
        // of images.
        where: ({ resourceType, status }) =>
          matchesFilter(resourceType, change.read('resourceType')) && matchesStatus(status, change.read('status')),
      }),
    // Removes the post from lists for another status: a scheduled one may now be published.
    updatePost: (change: Change) =>
      change.removeRow(change.record('Artist', change.read('artistId')), 'posts', {
        // A post that is now published leaves the list for ["scheduled"] but stays in the one for
        // both statuses.
        where: ({ status }) => !matchesStatus(status, change.read('status')),
      }),
    deletePost: (change: Change) => change.removeRow(change.record('Artist', change.read('artistId')), 'posts'),
    replyPost: (change: Change<{ inputs?: { postId?: string } }>) => {
      // The post's id comes from the arguments, so the mutation does not have to select it.
      const post = change.record('Post', change.args.inputs?.postId);
      change.count(post, 'replyCount', 1);
      change.prepend(post, 'replies');
    },
    deletePostReply: (change: Change) => {
      // Here the post is known only from the answer, so the mutation has to select replyToId.
      const post = change.record('Post', change.read('replyToId'));
      change.count(post, 'replyCount', -1);
      change.removeRow(post, 'replies');
    },
  },
};

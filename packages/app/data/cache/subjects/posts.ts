/*
 * Derives the display fields of posts and keeps each artist's post lists and each post's replies
 * in step with mutations. Lists are chosen by their arguments: `isMeant` compares these with the
 * resource type and status in the answer.
 */
import { type Change, shows } from '../Change';
import { type LocalField, moment, type Target, timeAgo, timeUntil } from '../localFields';
import type { Subject } from '../Subject';

/**
 * A post holds only the plan's id, so the title is looked up among the plans of the artist's
 * cached subscription. Empty text means that the post has no plan, null that no title was found.
 */
const planTitle: LocalField = ({ get, record }) => {
  const planId = get('planId');
  if (!planId) return '';
  const artist = record('Artist', get<string>('artistId') ?? '');
  const plan = get<Target[]>('plans', get<Target>('subscription', artist))?.find((other) => get('planId', other) === planId);
  return get('title', plan) ?? null;
};

/** A list without a status is the one for fans, who see only published posts. */
const isAmong = (filter: unknown, status: unknown) => shows(filter ?? 'published', status);

export const posts: Subject = {
  fields: {
    Post: {
      formattedCreatedAt: timeAgo('createdAt'),
      // A scheduled post counts down to its hour; any other status shows the time since.
      formattedRelativePublishedAt: (source) =>
        (source.get('status') === 'scheduled' ? timeUntil : timeAgo)('publishedAt')(source),
      formattedPublishedAt: moment('publishedAt'),
      planTitle,
    },
    PostReply: { formattedCreatedAt: timeAgo('createdAt') },
  },
  merges: {
    createPost: (change: Change) =>
      change.putFirst(change.record('Artist', change.read('artistId')), 'posts', change.result, {
        // A scheduled post stays out of lists without a status, as these count as `published`.
        isMeant: ({ resourceType, status }) =>
          shows(resourceType, change.read('resourceType')) && isAmong(status, change.read('status')),
      }),
    // One without its hour is out, and no longer among those to come.
    updatePost: (change: Change) =>
      change.takeOut(change.record('Artist', change.read('artistId')), 'posts', {
        // The post leaves only lists that its new status no longer fits.
        isMeant: ({ status }) => !isAmong(status, change.read('status')),
      }),
    deletePost: (change: Change) => change.takeOut(change.record('Artist', change.read('artistId')), 'posts'),
    replyPost: (change: Change<{ inputs?: { postId?: string } }>) => {
      const post = change.record('Post', change.args.inputs?.postId);
      change.count(post, 'replyCount', 1);
      change.putFirst(post, 'replies');
    },
    deletePostReply: (change: Change) => {
      // The answer itself names the post here, while `replyPost` takes it from the arguments.
      const post = change.record('Post', change.read('replyToId'));
      change.count(post, 'replyCount', -1);
      change.takeOut(post, 'replies');
    },
  },
};

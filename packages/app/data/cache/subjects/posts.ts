import { type Change, shows } from '../Change';
import { type LocalField, moment, type Target, timeAgo, timeUntil } from '../localFields';
import type { Subject } from '../Subject';

const planTitle: LocalField = ({ get, record }) => {
  const planId = get('planId');
  if (!planId) return '';
  const artist = record('Artist', get<string>('artistId') ?? '');
  const plan = get<Target[]>('plans', get<Target>('subscription', artist))?.find((other) => get('planId', other) === planId);
  return get('title', plan) ?? null;
};

export const posts: Subject = {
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
      change.putFirst(change.record('Artist', change.read('artistId')), 'posts', change.result, {
        isMeant: ({ resourceType, status }) =>
          // A list without a status is the one for fans, who see only published posts.
          shows(resourceType, change.read('resourceType')) && shows(status ?? 'published', change.read('status')),
      }),
    deletePost: (change: Change) => change.takeOut(change.record('Artist', change.read('artistId')), 'posts'),
    replyPost: (change: Change<{ inputs?: { postId?: string } }>) => {
      const post = change.record('Post', change.args.inputs?.postId);
      change.count(post, 'replyCount', 1);
      change.putFirst(post, 'replies');
    },
    deletePostReply: (change: Change) => {
      const post = change.record('Post', change.read('replyToId'));
      change.count(post, 'replyCount', -1);
      change.takeOut(post, 'replies');
    },
  },
};

/*
 * Serves single threads, the filtered and sorted list, and the fields of a thread, with comment
 * resolvers built for threads by a shared function. Access is checked in two steps: findThread
 * gives null for a thread that isn't open to the viewer, and forReaders replaces the content of a
 * thread with empty values if the viewer may not read it. Mentions are counted per user by thread,
 * then summed for one artist.
 */
import { picture } from '../storage/service.ts';
import { day, now } from '../world/clock.ts';
import { comments } from '../world/comments.ts';
import { type Artist, artists, users } from '../world/people.ts';
import {
  commentsInThread,
  countMentions,
  isOpenTo,
  isVisible,
  mayRead,
  subjectOfThread,
  type Thread,
  threads,
  threadVisit,
  threadVisits,
} from '../world/threads.ts';
import { createCommentResolvers } from './comments.ts';
import type { Context, Resolvers } from './context.ts';
import { likeFields } from './likes.ts';
import { type PageInput, page } from './page.ts';

interface ThreadsInput {
  artistId: string;
  options?: {
    filter?: 'my_thread' | 'my_comment' | 'official' | NonNullable<Thread['category']> | null;
    /**
     * The allowed keys follow from `orders`, so this type grows with each sort key added there.
     */
    orderBy?: keyof typeof orders | null;
  } | null;
}

/** Sort keys; the highest value comes first. */
const orders = {
  created_at: ({ createdAt }: Thread) => createdAt,
  like_count: ({ likedBy = [] }: Thread) => likedBy.length,
  // Counts without a viewer, so the order doesn't depend on who asks.
  comment_count: ({ id }: Thread) => commentsInThread(id, undefined).length,
  // Likes of any age count, but comments only from the last seven days: 3 likes, 5 recent comments
  // and 10 older ones give 8.
  recommend: ({ id, likedBy = [] }: Thread) =>
    likedBy.length + commentsInThread(id, undefined).filter(({ createdAt }) => createdAt > now() - 7 * day).length,
};

/** "my_comment" counts replies, too. */
function matchesFilter(thread: Thread, filter: NonNullable<ThreadsInput['options']>['filter'], viewerId: string | undefined) {
  if (!filter) return true;
  if (filter === 'official') return thread.isOfficial;
  if (filter === 'my_thread') return thread.authorId === viewerId;
  if (filter === 'my_comment')
    return !!comments.find(({ subject, authorId }) => authorId === viewerId && subject === subjectOfThread(thread.id));
  // The named filters are done, so what is left is a category such as 'event'.
  return thread.category === filter;
}

/** Resolver of a field that only those who may read the thread get. */
const forReaders =
  <Value>(read: (thread: Thread, viewerId: string | undefined) => Value, fallback: Value) =>
  (thread: Thread, _: unknown, { account }: Context) =>
    mayRead(thread, account?.id) ? read(thread, account?.id) : fallback;

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

function countMentionsOf(userId: string | undefined, artistId: string) {
  if (!userId) return 0;
  // countMentions gives pairs of thread id and count, and threads of other artists add 0. With 2
  // mentions in a thread of this artist and 1 in another's, the sum is 2. A thread that no longer
  // exists adds 0 as well.
  return sum([...countMentions(userId)].map(([id, count]) => (threads.get(id)?.artistId === artistId ? count : 0)));
}

/**
 * A missing thread and one that isn't open give the same null, so the answer doesn't reveal that a
 * hidden thread exists.
 */
export function findThread(id: string, { account }: Context) {
  const thread = threads.get(id);
  return thread && isOpenTo(thread, account?.id) ? thread : null;
}

/**
 * Comments look their thread up through findThread and so follow the same access rule as the
 * query. On sending, `lastReadAt` is put just past now, later than a comment written in the same
 * instant.
 */
const threadComments = createCommentResolvers('ArtistThreadChannel', findThread, {
  // Writing a comment marks the thread as read.
  onSent: (userId, { id }) => threadVisits.put({ ...threadVisit(userId, id), lastReadAt: now() + 1 }),
  // For someone who can't open the thread it counts as muted, whatever their visit says.
  isMuted: (userId, thread) => threadVisit(userId, thread.id).isMuted || !isOpenTo(thread, userId),
});

/** How far a user has read a thread, and their unread mentions. */
export function getUnreadState(userId: string, { id: parentId, artistId }: Thread) {
  // The result carries the id of the visit, with the thread's as `parentId`. A `lastReadAt` of 0
  // is sent as null.
  const { id, lastReadAt } = threadVisit(userId, parentId);
  return {
    id,
    parentId,
    unreadType: 'artist_thread',
    lastReadAt: lastReadAt || null,
    unreadMentionCount: countMentions(userId).get(parentId) ?? 0,
    totalUnreadMentionCount: countMentionsOf(userId, artistId),
  };
}

export const threadResolvers: Resolvers = {
  Query: {
    artistThreadChannel: (_: unknown, { id }: { id: string }, context) => findThread(id, context),
    artistThreadChannelComment: threadComments.comment,
    // The list goes by isVisible, while findThread goes by isOpenTo. How much of its content a
    // listed thread shows is left to the field resolvers below.
    artistThreadChannels(_: unknown, { inputs, pageInput }: { inputs: ThreadsInput; pageInput?: PageInput }, { account }) {
      const { filter, orderBy } = inputs.options ?? {};
      return page(
        threads.where(
          (thread) =>
            thread.artistId === inputs.artistId && isVisible(thread, account?.id) && matchesFilter(thread, filter, account?.id),
        ),
        pageInput,
        { by: orders[orderBy ?? 'created_at'] },
      );
    },
  },

  Artist: {
    totalUnreadMentionCount: ({ id }: Artist, _: unknown, { account }) => countMentionsOf(account?.id, id),
  },

  ArtistThreadChannel: {
    artist: ({ artistId }: Thread) => artists.get(artistId),
    createdByUser: ({ authorId }: Thread) => users.get(authorId),
    thumbnail: ({ thumbnail }: Thread) => picture(thumbnail),
    description: forReaders(({ description }) => description, ''),
    commentCount: threadComments.fields.commentCount,
    // forReaders passes on neither the page input nor the context, and both are needed here.
    // Whoever may not read gets an empty page, so the field keeps its shape.
    comments: (thread: Thread, input: { pageInput?: PageInput }, context) =>
      mayRead(thread, context.account?.id)
        ? threadComments.fields.comments(thread, input, context)
        : page([], input.pageInput, { by: ({ id }) => id }),
    latestComment: forReaders(({ id }, viewerId) => commentsInThread(id, viewerId)[0] ?? null, null),
    commentUsers: forReaders(({ id }, viewerId) => {
      // commentsInThread has the newest comment first, so the set holds each author once, by their
      // latest comment. Authors without a user record are left out by the empty array.
      const authors = new Set(commentsInThread(id, viewerId).map(({ authorId }) => authorId));
      return [...authors].flatMap((authorId) => users.get(authorId) ?? []);
    }, []),
    ...likeFields,
    isAllowNotification: ({ id }: Thread, _: unknown, { account }) => !threadVisit(account?.id, id).isMuted,
    // The unread state belongs to a user's visit, so a guest gets null.
    userUnread: (thread: Thread, _: unknown, { account }) => (account ? getUnreadState(account.id, thread) : null),
  },

  Mutation: {
    createArtistThreadComment: threadComments.create,
    deleteArtistThreadComment: threadComments.remove,
    likeArtistThreadChannelComment: threadComments.like,
    unlikeArtistThreadChannelComment: threadComments.unlike,
  },
};

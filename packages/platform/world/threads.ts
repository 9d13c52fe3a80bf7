import { type Comment, comments, commentsOn, subjectOf } from './comments.ts';
import { type Likable, removeLikes } from './likes.ts';
import { memberPlan } from './memberships.ts';
import { hasBlocked, onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

/** A discussion among an artist's fans. */
export interface Thread extends Likable {
  artistId: string;
  /** A fan, or the artist. */
  authorId: string;
  name: string;
  description: string;
  category: 'trade_call' | 'event' | 'request' | 'faq' | null;
  thumbnail: string | null;
  isOfficial: boolean;
  isPremium: boolean;
  isArchived: boolean;
  createdAt: number;
}

/** How far a fan has read a thread, and whether it is muted. Its id is "FAN:THREAD". */
interface ThreadVisit extends Row {
  /** 0: never. */
  lastReadAt: number;
  isMuted: boolean;
}

export const threads = table<Thread>('ArtistThreadChannel');
export const threadVisits = table<ThreadVisit>('ThreadVisit');

export const subjectOfThread = (id: string) => subjectOf('ArtistThreadChannel', id);

export const threadVisit = (userId: string | undefined, threadId: string): ThreadVisit => {
  const id = `${userId}:${threadId}`;
  return threadVisits.get(id) ?? { id, lastReadAt: 0, isMuted: false };
};

/** Whether the viewer can see a thread: it isn't archived, and neither its author nor its artist is blocked. */
export const isVisible = ({ isArchived, authorId, artistId }: Thread, viewerId: string | undefined) =>
  !isArchived && !hasBlocked(viewerId, authorId) && !hasBlocked(viewerId, artistId);

/** Whether the viewer may read a thread: a members-only one is for members and the artist. */
export const mayRead = ({ isPremium, artistId }: Pick<Thread, 'isPremium' | 'artistId'>, viewerId: string | undefined) =>
  !isPremium || artistId === viewerId || memberPlan(viewerId, artistId) !== undefined;

/** Whether the viewer can open a thread by its URL. */
export const isOpenTo = (thread: Thread, viewerId: string | undefined) =>
  isVisible(thread, viewerId) && mayRead(thread, viewerId);

/** A thread's comments, newest first, without those by people whom the viewer has blocked. */
export const commentsInThread = (id: string, viewerId: string | undefined): Comment[] =>
  commentsOn(subjectOfThread(id))
    .filter(({ authorId }) => !hasBlocked(viewerId, authorId))
    .sort((one, other) => other.createdAt - one.createdAt);

/** By thread: the replies to a fan's comments that the fan hasn't read yet, but could. */
export function countMentions(userId: string): Map<string, number> {
  const counts = new Map<string, number>();
  for (const { subject, parentId, authorId, createdAt } of comments.where((each) => each.parentId !== undefined)) {
    const threadId = subject.slice(subjectOfThread('').length);
    const isReplyToUser = subject === subjectOfThread(threadId) && comments.get(parentId)?.authorId === userId;
    if (!isReplyToUser || authorId === userId || hasBlocked(userId, authorId)) continue;
    if (createdAt > threadVisit(userId, threadId).lastReadAt) counts.set(threadId, (counts.get(threadId) ?? 0) + 1);
  }
  for (const threadId of counts.keys()) {
    const thread = threads.get(threadId);
    if (!thread || !isOpenTo(thread, userId)) counts.delete(threadId);
  }
  return counts;
}

onAccountDeleted((userId) => {
  removeLikes(threads, userId);
  for (const { id } of threadVisits.all()) if (id.startsWith(`${userId}:`)) threadVisits.delete(id);
});

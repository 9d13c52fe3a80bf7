import { now } from './clock.ts';
import { type Likable, removeLikes } from './likes.ts';
import { onAccountDeleted } from './people.ts';
import { newId, table } from './store.ts';

/** A comment on a trade, an item, a mission or a thread, or in a live stream. */
export interface Comment extends Likable {
  /** The type and id of the record that is commented on: "TradeNegotiation:trade-1". */
  subject: string;
  authorId: string;
  content: string;
  /** On a reply: the comment that it answers. Both have the same `subject`. */
  parentId?: string;
  /** URL of its image. */
  picture?: string;
  /** Points given with it. */
  tip?: { points: number };
  createdAt: number;
}

export const comments = table<Comment>('Comment');

export const subjectOf = (type: string, id: string) => `${type}:${id}`;

/** The comments on a record, without the replies. */
export const commentsOn = (subject: string) => comments.where((comment) => comment.subject === subject && !comment.parentId);

export const repliesTo = (id: string) => comments.where(({ parentId }) => parentId === id);

export const addComment = (comment: Omit<Comment, 'id' | 'createdAt'>) =>
  comments.put({ id: newId(), createdAt: now(), ...comment });

/** Deletes a comment with its replies. */
export function removeComment(id: string) {
  for (const reply of repliesTo(id)) comments.delete(reply.id);
  comments.delete(id);
}

onAccountDeleted((userId) => {
  for (const { id } of comments.where(({ authorId }) => authorId === userId)) removeComment(id);
  removeLikes(comments, userId);
});

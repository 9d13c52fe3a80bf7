import { authorOf, type CommentList, rowsOf } from './types';

interface LostComment {
  userId: string | undefined;
  content: string;
  /** The comments as they were when it was sent. */
  before: CommentList;
}

/** Whether a comment whose answer got lost stands among those read anew. */
export function hasArrived({ userId, content, before }: LostComment, now: CommentList) {
  const known = new Set(rowsOf(before).map(({ id }) => id));
  return rowsOf(now).some((row) => !known.has(row.id) && authorOf(row)?.id === userId && row.content === content.trim());
}

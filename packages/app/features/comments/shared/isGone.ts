import { type CommentList, isComment, nodesOf, rowsOf } from './types';

/** Whether the list as it is `now` proves that a comment of the list `before` is gone. A page that ends above its place doesn't. */
export function isGone(id: string, before: CommentList, now: CommentList) {
  const isIt = (row: { id: string }) => row.id === id;
  const gone = rowsOf(before).find(isIt);
  if (!gone || rowsOf(now).some(isIt)) return false;
  // A reply stands below its comment, or has gone with it.
  const parent = nodesOf(before).find((row) => isComment(row) && rowsOf(row.replies).some(isIt));
  const parentNow = nodesOf(now).find((row) => row.id === parent?.id);
  if (parentNow && isComment(parentNow)) return reachesTo(parentNow.replies, gone.createdAt);
  return reachesTo(now, (parent ?? gone).createdAt);
}

/** Lists begin with the newest. */
const reachesTo = (list: CommentList, createdAt: number | null | undefined) =>
  !!list && (!list.pageInfo?.hasNextPage || nodesOf(list).some((row) => (row.createdAt ?? 0) <= (createdAt ?? 0)));

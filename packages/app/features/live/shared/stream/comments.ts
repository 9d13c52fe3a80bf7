import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';

export type LiveComment = CommentBoxFragment;

const time = ({ createdAt }: LiveComment) => createdAt ?? 0;

export const oldestFirst = (comments: readonly LiveComment[]) => comments.toSorted((one, other) => time(one) - time(other));

/** What was pushed so far, with one more; the server may push it twice. */
export const receive = (received: readonly LiveComment[], comment: LiveComment) =>
  received.some(({ id }) => id === comment.id) ? received : oldestFirst([...received, comment]);

/** The pages first and then what was pushed, each comment where it stands first. */
export function mergeComments(paged: readonly LiveComment[], received: readonly LiveComment[]): LiveComment[] {
  const known = new Set<string>();
  return [...oldestFirst(paged), ...received].filter(({ id }) => !known.has(id) && known.add(id));
}

export const pointsOf = ({ tip }: LiveComment) => tip?.points ?? 0;

export const giftsAmong = (comments: readonly LiveComment[]) => comments.filter((comment) => pointsOf(comment) !== 0);

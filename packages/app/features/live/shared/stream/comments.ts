import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';

export type LiveComment = CommentBoxFragment;

/** Of a stream's comments, the page that its screen begins with. */
export const newestComments = (id: string) => ({ id, pageInput: { limit: 30 } });

const time = ({ createdAt }: LiveComment) => createdAt ?? 0;

export const oldestFirst = (comments: readonly LiveComment[]) => comments.toSorted((one, other) => time(one) - time(other));

/** What was pushed so far, with one more; the server may push it twice. */
export const receive = (received: readonly LiveComment[], comment: LiveComment) =>
  received.some(({ id }) => id === comment.id) ? received : oldestFirst([...received, comment]);

/** What was read and what was pushed, each once: after a lost connection the pages may begin behind what was pushed before. */
export function mergeComments(paged: readonly LiveComment[], received: readonly LiveComment[]): LiveComment[] {
  const known = new Set<string>();
  return oldestFirst([...paged, ...received].filter(({ id }) => !known.has(id) && known.add(id)));
}

export const pointsOf = ({ tip }: LiveComment) => tip?.points ?? 0;

export const giftsAmong = (comments: readonly LiveComment[]) => comments.filter((comment) => pointsOf(comment) !== 0);

import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';

export type LiveComment = CommentBoxFragment;

/** Of a stream's comments, the page that its screen begins with. */
export const newestComments = (id: string) => ({ id, pageInput: { limit: 30 } });

const time = ({ createdAt }: LiveComment) => createdAt ?? 0;

/** Each once, the oldest first: a comment may be read and pushed, and the server may push it twice. */
export function mergeComments(...lists: (readonly LiveComment[])[]): readonly LiveComment[] {
  const byId = new Map<string, LiveComment>();
  for (const comment of lists.flat()) if (!byId.has(comment.id)) byId.set(comment.id, comment);
  return [...byId.values()].sort((one, other) => time(one) - time(other));
}

export const pointsOf = ({ tip }: LiveComment) => tip?.points ?? 0;

export const giftsAmong = (comments: readonly LiveComment[]) => comments.filter((comment) => pointsOf(comment) !== 0);

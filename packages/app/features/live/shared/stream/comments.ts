import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';

export type LiveComment = CommentBoxFragment;

/** Variables of the query for a stream's newest comments. */
export const firstPageVariables = (id: string) => ({ id, pageInput: { limit: 30 } });

const time = ({ createdAt }: LiveComment) => createdAt ?? 0;

/** Joins lists of comments without duplicates, the oldest first: a comment may be fetched and pushed, or pushed twice. */
export function mergeComments(...lists: (readonly LiveComment[])[]): readonly LiveComment[] {
  const byId = new Map<string, LiveComment>();
  for (const comment of lists.flat()) if (!byId.has(comment.id)) byId.set(comment.id, comment);
  return [...byId.values()].sort((one, other) => time(one) - time(other));
}

export const pointsOf = ({ tip }: LiveComment) => tip?.points ?? 0;

export const filterGifts = (comments: readonly LiveComment[]) => comments.filter((comment) => pointsOf(comment) !== 0);

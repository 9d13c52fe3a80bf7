import type { CommentList } from '~/features/comments/shared/types';

interface ReadState {
  /** In a list that begins with the newest. */
  comments: CommentList;
  /** When the fan was here last; null: never, or as a guest. */
  readUntil: number | null | undefined;
  /** Older ones are still to come. */
  hasNextPage: boolean;
}

/** The comments since the fan's last visit. `oldest` is the list index of the first of them, once no older one can follow. */
export function findUnread({ comments, readUntil, hasNextPage }: ReadState) {
  const edges = comments?.edges ?? [];
  const isUnread = ({ node }: { node: { createdAt?: number | null } }) =>
    typeof readUntil === 'number' && (node.createdAt ?? 0) >= readUntil;
  const last = edges.findLastIndex(isUnread);
  const mayHaveOlder = hasNextPage && last === edges.length - 1;
  return { hasUnread: last >= 0, oldest: last < 0 || mayHaveOlder ? undefined : last };
}

interface Author {
  id: string;
  displayName?: string | null;
  accountId?: string | null;
  formattedAccountId?: string | null;
  avatar?: { smallUri?: string | null } | null;
}

interface BaseComment {
  id: string;
  content?: string | null;
  createdAt?: number | null;
  formattedCreatedAt?: string | null;
  isLike?: boolean | null;
  likeCount?: number | null;
}

/** What `CommentBox` selects; an author who has left is null. */
export interface CommentRecord extends BaseComment {
  commenter: Author | null;
  replyCount?: number | null;
  resources?: readonly { uri?: string | null }[] | null;
  replies?: { edges?: readonly { node: CommentRecord | object }[] | null } | null;
}

/** What `ReplyBox` selects. */
interface PostReplyRecord extends BaseComment {
  responder: Author | null;
}

export type CommentRow = CommentRecord | PostReplyRecord;

export const isComment = (row: CommentRow): row is CommentRecord => 'commenter' in row;

export const authorOf = (row: CommentRow) => (isComment(row) ? row.commenter : row.responder);

/** A page of comments, or of replies to a post. */
export type CommentList =
  { edges?: readonly { node: object }[] | null; pageInfo?: { hasNextPage?: boolean | null } | null } | null | undefined;

/** What can have comments, as written in the URL of a comment's replies. */
export type CommentParentType = 'threads' | 'items' | 'missions';

export interface CommentLike {
  commentId: string;
  /** Id of what was commented on. */
  id?: string;
  isLike: boolean;
  likeCount: number;
}

/** The optimistic response to a like or unlike, so that the heart changes at once. */
export const toOptimisticLike = ({ commentId, isLike, likeCount }: CommentLike) => ({
  id: commentId,
  isLike: !isLike,
  likeCount: Math.max(0, likeCount + (isLike ? -1 : 1)),
});

export interface ReplyTarget {
  accountId: string;
  displayName: string;
  commentId: string;
}

/** What a fan can do with a comment. The screens send it to the server. If that fails, they show the error, and the call rejects. */
export interface CommentActions {
  onDeleteComment?: (commentId: string) => Promise<unknown>;
  onReportUser?: (commentId: string, userId: string, accountId: string) => Promise<unknown>;
  onBlockUser?: (userId: string) => Promise<unknown>;
  onLikeOrUnlikeComment?: (like: CommentLike) => unknown;
  onReplyToReply?: (target: ReplyTarget) => void;
  onClickReply?: () => void;
}

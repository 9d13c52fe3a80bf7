/*
 * Renders the counts straight from the comment and keeps no state, so a like shows only once a
 * changed `comment` comes in. The reply button needs both `onReply` and a row that `isComment`
 * accepts.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { type CommentActions, type CommentRow, isComment } from './types';

interface CommentReactionsProps extends Pick<CommentActions, 'onLikeOrUnlikeComment'> {
  comment: CommentRow;
  /**
   * Sent as `id` with a like; the reply page sets it to the id of the comment's parent.
   */
  rootCollectionId?: string;
  /** Without it there is no reply button. */
  onReply?: () => void;
}

/** The like and reply buttons of a comment, with their counts. */
export function CommentReactions({ comment, rootCollectionId, onLikeOrUnlikeComment, onReply }: CommentReactionsProps) {
  // The handler gets the values as they are before the click. With `isLike` and `likeCount` both
  // null, the button shows as not liked with a count of 0, and the call carries false and 0.
  const isLike = comment.isLike ?? false;
  const likeCount = comment.likeCount ?? 0;
  return (
    <Stack direction="row" spacing={5}>
      <Stack direction="row" sx={{ alignItems: 'center' }}>
        <IconButton.Like
          size="small"
          liked={isLike}
          onClick={() => onLikeOrUnlikeComment?.({ commentId: comment.id, id: rootCollectionId, isLike, likeCount })}
        />
        <Typography variant="caption" component="span">
          {likeCount}
        </Typography>
      </Stack>
      {onReply && isComment(comment) && (
        <Stack direction="row" sx={{ alignItems: 'center' }}>
          <IconButton.Reply size="small" onClick={onReply} />
          <Typography variant="caption" component="span">
            {comment.replyCount ?? 0}
          </Typography>
        </Stack>
      )}
    </Stack>
  );
}

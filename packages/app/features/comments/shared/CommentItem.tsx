import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, TextLink } from 'morvel-ui';
import { memo, useState } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { getFirstNodes } from '~/core/widgets/getFirstNodes';
import { Linkify } from '~/core/widgets/Linkify';
import { useTranslator } from '~/locales/useTranslator';
import { CommentMenu } from './CommentMenu';
import { CommentPhoto } from './CommentPhoto';
import { CommentReactions } from './CommentReactions';
import { hasNewDivider, hasPlainDivider } from './dividers';
import { authorOf, type CommentActions, type CommentParentType, type CommentRow, isComment } from './types';

export interface CommentItemProps extends CommentActions {
  comment: CommentRow;
  index?: number;
  /** What was commented on: part of the address of the replies' page. */
  type?: CommentParentType;
  typeId?: string;
  /** Of the reader; empty for guests. */
  userId?: string;
  /** Shows the buttons for likes and replies. */
  showReaction?: boolean;
  hiddenReply?: boolean;
  divider?: boolean;
  /** Passed on when the comment is liked. */
  rootCollectionId?: string;
  unreadIndex?: number | null;
}

/** A comment or a reply to a post, with its own replies. Memoized, so that in a long list only changed rows rerender. */
export const CommentItem = memo(function CommentItem(props: CommentItemProps) {
  const { comment, type, typeId, showReaction, hiddenReply, divider, rootCollectionId } = props;
  const { onLikeOrUnlikeComment, onReplyToReply, onClickReply } = props;
  const { t } = useTranslator('postDetail');
  const { router, routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  // Undefined until the menu is first opened: only then is it rendered, since most rows never need theirs.
  const [menuOpen, setMenuOpen] = useState<boolean>();

  const author = authorOf(comment);
  if (!author) return null;

  const profile = generatePath(routerPages.UserProfile, { userId: author.id });
  const detail = type && typeId && generatePath(routerPages.ReplyDetail, { type, id: typeId, commentId: comment.id });
  const replies = isComment(comment) ? (getFirstNodes(comment.replies) ?? []).filter(isRow) : [];
  const photo = isComment(comment) && comment.resources?.[0]?.uri;

  function reply() {
    onClickReply?.();
    if (!onReplyToReply) return detail && router.push(detail);
    const { accountId, displayName } = author ?? {};
    onReplyToReply({ accountId: accountId ?? '', displayName: displayName ?? '', commentId: comment.id });
    // Called again: only now is the composer for this person on the page and can take the focus.
    onClickReply?.();
  }

  return (
    // The margin reaches to a thread's end: only there does `useStickToBottom` keep the page.
    <Box component="article" id={comment.id} aria-label={author.displayName ?? undefined} sx={{ scrollMarginBlock: '24px' }}>
      {divider && hasNewDivider(props) && <NewDivider />}
      <Box sx={{ position: 'relative' }}>
        {isComment(comment) && detail && replies.length > 0 && !hiddenReply && (
          <TextLink
            href={detail}
            aria-label={`${t('comment')} ${comment.replyCount ?? replies.length}`}
            sx={{ position: 'absolute', inset: 0 }}
          />
        )}
        <Stack direction="row" spacing={3} sx={clickThrough}>
          <TextLink href={profile} onClick={handleLoginModal()} aria-hidden tabIndex={-1}>
            <Avatar src={author.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
          </TextLink>
          <Stack spacing={2} sx={{ flex: 1, minWidth: 0 }}>
            <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
              <TextLink href={profile} onClick={handleLoginModal()} variant="subtitle1" color="textPrimary" noWrap>
                {author.displayName}
              </TextLink>
              <Typography variant="caption" component="span" sx={{ flex: 1, color: 'text.secondary', whiteSpace: 'nowrap' }}>
                {comment.formattedCreatedAt}
              </Typography>
              <IconButton.More aria-haspopup="dialog" onClick={() => setMenuOpen(true)} />
            </Stack>
            {photo && <CommentPhoto uri={photo} />}
            <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
              <Linkify>{comment.content}</Linkify>
            </Typography>
            {showReaction && onLikeOrUnlikeComment && (
              <CommentReactions
                comment={comment}
                rootCollectionId={rootCollectionId}
                onLikeOrUnlikeComment={onLikeOrUnlikeComment}
                onReply={hiddenReply ? undefined : reply}
              />
            )}
          </Stack>
        </Stack>
      </Box>
      {divider && hasPlainDivider(props) && <Divider sx={{ mt: 5 }} />}
      {replies.length > 0 && (
        <Stack spacing={5} sx={{ mt: 5, pl: '36px' }}>
          {[...replies].reverse().map((reply) => (
            <CommentItem key={reply.id} {...props} {...asReply} comment={reply} />
          ))}
        </Stack>
      )}
      {menuOpen !== undefined && <CommentMenu {...props} open={menuOpen} onClose={() => setMenuOpen(false)} />}
    </Box>
  );
});

const isRow = (node: object): node is CommentRow => 'commenter' in node;

const asReply = {
  index: undefined,
  unreadIndex: undefined,
  type: undefined,
  typeId: undefined,
  divider: true,
  showReaction: true,
  hiddenReply: true,
};

const NewDivider = () => (
  <Stack direction="row" spacing={3} sx={{ alignItems: 'center', mb: 5, color: 'like.tap' }}>
    <Box sx={{ flex: 1, height: '1px', bgcolor: 'currentcolor' }} />
    <Typography variant="subtitle2" component="span" color="inherit">
      NEW
    </Typography>
  </Stack>
);

/** The row is a link that lies behind its content. Only buttons and links take taps themselves; all others reach that link. */
const clickThrough = { position: 'relative', pointerEvents: 'none', 'a, button': { pointerEvents: 'auto' } } as const;

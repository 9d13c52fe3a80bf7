/*
 * Renders a comment as a card with its author, text, date and counts. The link to the comment is
 * an empty element that fills the card, and the content lies over it as a sibling, because the
 * author link and the like button may not be nested in another link. The content lets taps
 * through, except on its own links and buttons.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Icons, TextLink } from 'morvel-ui';
import { useId } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';
import type { Likable } from '~/features/comments/shared/useLike';
import { CardLikeButton } from '~/features/posts/shared/CardLikeButton';

interface FeedCommentCardProps {
  comment: CommentBoxFragment;
  /** Else 315 px wide. */
  fullWidth?: boolean;
  sx?: SxProps<Theme>;
  /**
   * Without it, the like button still shows the state, but has no ripple and a tap does nothing.
   */
  likeComment?: (comment: Likable) => unknown;
}

/** A comment among the feed's posts. A tap beside its controls leads to the comment. */
export function FeedCommentCard({ comment, fullWidth = false, sx = [], likeComment }: FeedCommentCardProps) {
  const { routerPages, generatePath } = useRouter();
  // The filling link has no text of its own, so it takes its accessible name from the comment's
  // text through this id, which differs for each card on the page.
  const contentId = useId();
  const { id: commentId, commenter, content, formattedCreatedAt, isLike, likeCount, replyCount } = comment;

  // `sx` may itself be an array, and MUI takes no nested ones, hence `flat`: `[a, b]` becomes
  // `[card, width, a, b]`. The caller's styles come last and can override the width. A control
  // added to the content gets taps only if it is an `a` or a `button`, or if `besideTapArea` names
  // it as well.
  return (
    <Card component="article" elevation={0} sx={[card, { width: fullWidth ? '100%' : 315 }, sx].flat()}>
      <ButtonBase
        href={generatePath(routerPages.CommentDetail, { commentId })}
        aria-labelledby={contentId}
        sx={styleMixins.fillCard()}
      />
      <Stack spacing={4} sx={besideTapArea}>
        {commenter && (
          <TextLink
            href={generatePath(routerPages.UserProfile, { userId: commenter.id })}
            color="textPrimary"
            underline="none"
            sx={{ display: 'flex', alignItems: 'center', gap: 3, alignSelf: 'flex-start', maxWidth: '100%' }}
          >
            <Avatar src={commenter.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
            <Box sx={{ minWidth: 0 }}>
              <Typography variant="subtitle1" component="span" noWrap sx={{ display: 'block' }}>
                {commenter.displayName}
              </Typography>
              <Typography variant="caption" component="span" noWrap sx={{ display: 'block', color: 'text.secondary' }}>
                {commenter.formattedAccountId}
              </Typography>
            </Box>
          </TextLink>
        )}
        <Typography id={contentId} variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
          {content}
        </Typography>
        <Stack direction="row" spacing={1} sx={{ alignItems: 'center' }}>
          <Typography variant="caption" sx={{ flex: 1, color: 'text.secondary' }}>
            {formattedCreatedAt}
          </Typography>
          <CardLikeButton liked={isLike ?? false} disableRipple={!likeComment} onClick={() => likeComment?.(comment)} />
          <Typography variant="caption">{likeCount ?? 0}</Typography>
          <Icons.Reply />
          <Typography variant="caption">{replyCount ?? 0}</Typography>
        </Stack>
      </Stack>
    </Card>
  );
}

/**
 * `relative` makes the card the frame for absolutely positioned children. `flexShrink: 0` keeps
 * the 315 px when cards stand side by side in a flex row.
 */
const card = { position: 'relative', flexShrink: 0, p: 5, borderRadius: 2, bgcolor: 'grey.50' } as const;

/** Taps beside the card's own controls go through to the link behind them. */
const besideTapArea = { position: 'relative', pointerEvents: 'none', 'a, button': { pointerEvents: 'auto' } } as const;

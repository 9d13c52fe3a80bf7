/*
 * Lays out the bottom row of a post card: edit and delete at the left when `isOwn` is set, like
 * and reply with their counts at the right. Post data and callbacks come down from PostCard; the
 * only state here is that of the delete dialog. Both the like and the reply handler pass through
 * `handleLoginModal` first. The row has the fixed height from `postHeights`, which `getPostLayout`
 * subtracts when it works out the room for the text.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { type MouseEvent, useState } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import type { Likable } from '~/features/comments/shared/useLike';
import { useTranslator } from '~/locales/useTranslator';
import { CardLikeButton } from './CardLikeButton';
import { DeletePostModal } from './DeletePostModal';
import { postHeights } from './postLayout';

interface PostActionsProps {
  post: PostBoxFragment;
  /** The artist may change and delete it. */
  isOwn: boolean;
  onLike?: (post: Likable) => unknown;
  /** Left out in lists, where a tap on the reply button reaches the link of the card around it. */
  onReply?: (event: MouseEvent<HTMLElement>) => unknown;
  /**
   * When true, the reply button is hidden from keyboard and screen readers. PostCardLinkArea gives
   * pointer events back only to buttons that are neither disabled nor `aria-hidden`, so a tap here
   * lands on the link behind. The visually hidden label then names the count in its place.
   */
  isInList: boolean;
  onDeletePost?: (postId: string) => Promise<unknown>;
}

/** The buttons for liking a post and answering it, with their counts. */
export function PostActions(props: PostActionsProps) {
  const { post, isOwn, onLike, onReply, isInList, onDeletePost } = props;
  const { routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  const { t } = useTranslator('iconButton');
  // Undefined until the first tap on the trash button, so the dialog isn't mounted before. Closing
  // sets false, which keeps it mounted but shut.
  const [deleting, setDeleting] = useState<boolean>();
  const { id, isAccessible, isLike, likeCount, replyCount } = post;
  // A locked post can be neither liked nor answered.
  const disabled = !isAccessible;

  return (
    <Stack direction="row" sx={{ flexShrink: 0, alignItems: 'center', height: postHeights.actionsHeight, mt: 'auto', px: 4 }}>
      {isOwn && (
        <>
          <IconButton.Pencil size="medium" color="inherit" href={generatePath(routerPages.ConsolePostEdit, { postId: id })} />
          <IconButton.Trash size="medium" onClick={() => onDeletePost && setDeleting(true)} />
          {deleting !== undefined && onDeletePost && (
            <DeletePostModal open={deleting} onDelete={() => onDeletePost(id)} onClose={() => setDeleting(false)} />
          )}
        </>
      )}
      <Stack direction="row" spacing={1} sx={{ alignItems: 'center', ml: 'auto' }}>
        <CardLikeButton liked={isLike ?? false} disabled={disabled} onClick={handleLoginModal(() => onLike?.(post))} />
        <Count value={likeCount} />
        <IconButton.Reply
          disabled={disabled}
          onClick={handleLoginModal(onReply)}
          {...(isInList && { 'aria-hidden': true, tabIndex: -1 })}
        />
        {isInList && <Box component="span" role="img" aria-label={t('Reply')} sx={styleMixins.visuallyHidden()} />}
        <Count value={replyCount} />
      </Stack>
    </Stack>
  );
}

/**
 * A null count shows as 0, and the minimum width reserves room for short numbers.
 */
const Count = ({ value }: { value: number | null }) => (
  <Typography variant="caption" component="span" sx={{ minWidth: 16 }}>
    {value ?? 0}
  </Typography>
);

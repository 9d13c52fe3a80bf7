import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import type { Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { SystemStyleObject } from '@mui/system';
import { IconButton, Icons } from 'morvel-ui';
import { type ComponentType, Fragment, type MouseEvent, memo, useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import type { Likable } from '~/features/comments/shared/useLike';
import { useTranslator } from '~/locales/useTranslator';
import { PostActions } from './PostActions';
import { PostCardLinkArea } from './PostCardLinkArea';
import { PostHeader } from './PostHeader';
import { PostMedia, type PostMediaProps } from './PostMedia';
import { lookOfPost, postHeights } from './postLook';

// No list needs it.
const PostMenu = createLazyComponent(() => import('./PostMenu'), 'PostMenu');

export interface PostCardProps {
  post: PostBoxFragment;
  /** Else 315 px wide. */
  fullWidth?: boolean;
  /** In a list, where the whole card leads to the post. */
  clickable?: boolean;
  /** A height in pixels also bounds the text. */
  sx?: SystemStyleObject<Theme> & { height?: number };
  mediaProps?: PostMediaProps;
  /** The whole text. */
  fullContent?: boolean;
  /** Draws the text; plain in a list, where it belongs to the way to the post. */
  Text?: ComponentType<{ children?: string | null }>;
  /** Gets the post, so that a list can hand the same function to each card: a like then draws one of them again. */
  onLike?: (post: Likable) => unknown;
  onReply?: (event: MouseEvent<HTMLElement>) => unknown;
  onReportArtist?: () => Promise<unknown>;
  onBlockArtist?: () => Promise<unknown>;
  /** For the artist's own console. */
  isConsole?: boolean;
  onDeletePost?: (postId: string) => Promise<unknown>;
  /** Of the viewer, a fan or an artist. */
  userId?: string;
}

/** An artist's post, in a list or on its own screen. */
export const PostCard = memo(function PostCard(props: PostCardProps) {
  const {
    post,
    fullWidth = false,
    clickable = true,
    sx = {},
    mediaProps,
    fullContent,
    Text = Fragment,
    isConsole = false,
    userId,
  } = props;
  const { onLike, onReply, onReportArtist, onBlockArtist, onDeletePost } = props;
  const { t } = useTranslator('postDetail');
  const [menuOpen, setMenuOpen] = useState<boolean>();
  const { content, status, publishedAt, formattedPublishedAt, isAccessible, artist } = post;

  const look = lookOfPost(post, { clickable, fullContent, height: sx.height });
  const media = <PostMedia post={post} look={look} isConsole={isConsole} {...mediaProps} />;
  // A player keeps its own taps, so it can't lie in the area that leads to the post.
  const hasPlayer = isAccessible && (look.media === 'video' || look.media === 'sound');
  const isOwn = userId !== undefined && userId === artist?.id;

  return (
    <Card component="article" elevation={0} sx={[card, { width: fullWidth ? '100%' : 315 }, sx]}>
      {hasPlayer && media}
      <PostCardLinkArea post={post} tap={look.tap} isConsole={isConsole}>
        {!hasPlayer && media}
        {status === 'scheduled' && Number(publishedAt) > Date.now() && (
          <Stack
            direction="row"
            spacing={2}
            sx={{ flexShrink: 0, alignItems: 'center', minHeight: postHeights.noticeHeight, px: 5, py: 1 }}
          >
            <Icons.Calendar fontSize="small" />
            <Typography variant="caption" sx={{ whiteSpace: 'pre-line' }}>
              {t('scheduleMessage', { date: formattedPublishedAt })}
            </Typography>
          </Stack>
        )}
        <PostHeader
          post={post}
          menu={
            !clickable && !isConsole && !isOwn && <IconButton.More aria-haspopup="dialog" onClick={() => setMenuOpen(true)} />
          }
        />
        <Typography variant="body2" component="div" sx={{ ...text, maxHeight: look.clamp?.maxHeight }}>
          <Box sx={{ whiteSpace: 'pre-wrap', ...(look.clamp && styleMixins.lineCamp(look.clamp.lines)) }}>
            <Text>{content}</Text>
          </Box>
        </Typography>
        <PostActions
          post={post}
          isOwn={isConsole && isOwn}
          isInList={clickable}
          onLike={onLike}
          onReply={onReply}
          onDeletePost={onDeletePost}
        />
      </PostCardLinkArea>
      {menuOpen !== undefined && (
        <PostMenu
          open={menuOpen}
          onClose={() => setMenuOpen(false)}
          name={artist?.displayName}
          onReportArtist={onReportArtist}
          onBlockArtist={onBlockArtist}
        />
      )}
    </Card>
  );
});

const card = {
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  height: 'auto',
  borderRadius: 2,
  textAlign: 'left',
} as const;

/** Takes the room that is left in a card of a fixed height. */
const text = { flexShrink: 1, minHeight: 0, overflow: 'hidden', px: 5, overflowWrap: 'anywhere' } as const;

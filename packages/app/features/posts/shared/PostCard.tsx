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
import { getPostLayout, postHeights } from './postLayout';

// Loaded on demand, since lists don't need it.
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
  /** Renders the text; plain in a list, where it is part of the link to the post. */
  Text?: ComponentType<{ children?: string | null }>;
  /** Gets the post, so that a list can pass the same function to each card: a like then rerenders only one of them. */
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

  const layout = getPostLayout(post, { clickable, fullContent, height: sx.height });
  const media = <PostMedia post={post} layout={layout} isConsole={isConsole} {...mediaProps} />;
  // A player handles taps itself, so it can't be in the area that links to the post.
  const hasPlayer = isAccessible && (layout.media === 'video' || layout.media === 'sound');
  const isOwn = userId !== undefined && userId === artist?.id;

  return (
    <Card component="article" elevation={0} sx={[card, { width: fullWidth ? '100%' : 315 }, sx]}>
      {hasPlayer && media}
      <PostCardLinkArea post={post} tap={layout.tap} isConsole={isConsole}>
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
        <Typography variant="body2" component="div" sx={{ ...text, maxHeight: layout.clamp?.maxHeight }}>
          <Box sx={{ whiteSpace: 'pre-wrap', ...(layout.clamp && styleMixins.lineCamp(layout.clamp.lines)) }}>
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

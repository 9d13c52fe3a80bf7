import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { Icons, LazyRender, TextLink } from 'morvel-ui';
import type { ComponentType, ReactNode } from 'react';
import { EmbeddedVideo } from '~/core/media/EmbeddedVideo';
import { useRouter } from '~/core/router/useRouter';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { MembersOnlyOverlay } from './MembersOnlyOverlay';
import { PostVideo } from './PostVideo';
import { type getPostLayout, postHeights } from './postLayout';

const SoundPlayer = createLazyComponent(() => import('~/core/media/SoundPlayer'), 'SoundPlayer');

export interface PostMediaProps {
  /** Renders several images; only a post's own screen passes it. */
  Pictures?: ComponentType<{ post: PostBoxFragment }>;
  sx?: SxProps<Theme>;
}

interface PostMediaBlockProps extends PostMediaProps {
  post: PostBoxFragment;
  layout: ReturnType<typeof getPostLayout>;
  isConsole: boolean;
}

/**
 * The images, video or sound of a post. For a fan who may not see it, images are blurred, and no player is loaded. In a list, a
 * player isn't rendered until it is near the viewport.
 */
export function PostMedia({ post, layout, isConsole, Pictures, sx = [] }: PostMediaBlockProps) {
  if (!layout.media) return null;
  const isInList = layout.tap !== null;
  const renderers: Record<typeof layout.media, () => ReactNode> = {
    video: () => (isInList ? <VideoInList post={post} isConsole={isConsole} /> : <VideoOfPost post={post} />),
    sound: () => (
      <LazyRender>
        <Box sx={soundBox}>
          <SoundPlayer uri={post.resource?.uri ?? ''} autoplay={false} />
        </Box>
      </LazyRender>
    ),
    picture: () => <SinglePicture post={post} isWhole={!isInList} />,
    pictures: () => Pictures && <Pictures post={post} />,
    withheld: () => null,
  };
  const isPicture = layout.media === 'picture' || layout.media === 'pictures';
  return (
    <Box sx={[box, !post.isAccessible && blurred, sx].flat()}>
      {(post.isAccessible || isPicture) && renderers[layout.media]()}
      {layout.isCovered && <MembersOnlyOverlay post={post} />}
    </Box>
  );
}

const SinglePicture = ({ post: { resources, resource, content }, isWhole }: { post: PostBoxFragment; isWhole: boolean }) => (
  <Box
    component="img"
    src={resources?.[0]?.uri ?? resource?.uri ?? undefined}
    alt={content ?? ''}
    loading="lazy"
    decoding="async"
    sx={{ display: 'block', width: '100%', height: '100%', ...(isWhole ? { objectFit: 'contain' } : strip) }}
  />
);

const VideoOfPost = ({ post: { resource, content } }: { post: PostBoxFragment }) => (
  <>
    {resource?.videoId && <EmbeddedVideo videoId={resource.videoId} title={content ?? ''} />}
    {resource?.uri && <PostVideo uri={resource.uri} />}
  </>
);

/** Players of other sites load slowly, and a list may hold many: lists show a play icon that leads to the post. */
function VideoInList({ post: { id, resource }, isConsole }: { post: PostBoxFragment; isConsole: boolean }) {
  const { routerPages, generatePath } = useRouter();
  return (
    <>
      <TextLink
        href={generatePath(isConsole ? routerPages.ConsolePostDetail : routerPages.PostDetail, { postId: id })}
        aria-hidden
        tabIndex={-1}
        sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center', bgcolor: 'black' }}
      >
        {resource?.videoId && <Icons.Play sx={{ color: 'white', fontSize: 64 }} />}
      </TextLink>
      {resource?.uri && !resource.videoId && (
        <LazyRender>
          <PostVideo uri={resource.uri} />
        </LazyRender>
      )}
    </>
  );
}

/** On a desktop the box is so low that cropping to the centre would cut off most heads. */
const strip = { objectFit: 'cover', objectPosition: 'center 35%' } as const;

const box = {
  position: 'relative',
  flexShrink: 0,
  height: postHeights.mediaHeight,
  overflow: 'hidden',
  bgcolor: 'grey.50',
  '& video, & iframe': { height: postHeights.mediaHeight },
} as const;

const soundBox = {
  display: 'grid',
  placeItems: 'center',
  height: '100%',
  boxSizing: 'border-box',
  px: 5,
  py: 4,
  // Lets the player's error message cover the whole area, not only the controls.
  '&& > *': { position: 'static' },
} as const;

const blurred = { '& img': { filter: 'blur(4px)' } };

/*
 * Shows one post at full width by configuring PostCard: whole text, links made by Linkify, no tap
 * area, and media sizes chosen by the type of resource.
 */
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { Linkify } from '~/core/widgets/Linkify';
import { useTranslator } from '~/locales/useTranslator';
import { PostCard, type PostCardProps } from './PostCard';
import { PostPictures, picturesHeight } from './PostPictures';

type PostDetailBodyProps = Pick<
  PostCardProps,
  'post' | 'userId' | 'isConsole' | 'onLike' | 'onReply' | 'onBlockArtist' | 'onReportArtist' | 'onDeletePost'
>;

/** A post on its own screen, with all its text and images. */
export function PostDetailBody(props: PostDetailBodyProps) {
  const { t } = useTranslator();
  // A text post falls to the `video` props as well. When readable it has no media box, so they
  // have no effect; when its text is withheld, they give the overlay its height.
  const { artist, resourceType } = props.post;
  return (
    <>
      <ScreenReaderHeading>
        {t('post')} {artist?.displayName}
      </ScreenReaderHeading>
      <PostCard
        {...props}
        fullWidth
        fullContent
        Text={Linkify}
        clickable={false}
        sx={flat}
        mediaProps={resourceType === 'image' ? pictures : resourceType === 'sound' ? sound : video}
      />
    </>
  );
}

const videoHeight = 266;
const flat = { borderRadius: 0, bgcolor: 'transparent' };

const pictures = { Pictures: PostPictures, sx: { height: picturesHeight } };
// A locked post has no player that would give it a height.
const sound = { sx: { height: 'fit-content', minHeight: 160 } };
/**
 * PostMedia applies `sx` after its own styles, so the same selector replaces the list height of
 * 160 with 266.
 */
const video = { sx: { height: 'fit-content', minHeight: videoHeight, '& video, & iframe': { height: videoHeight } } };

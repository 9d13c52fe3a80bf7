/*
 * Lists an artist's posts below a filter for their kind, in the artist's theme. A chosen filter
 * goes to the hook through `onFilter`, and the posts it then loads come back through `state`.
 * Likes take the same way from the cards to the hook.
 */
import Stack from '@mui/material/Stack';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { PostCard } from '../shared/PostCard';
import { PostCardSkeleton } from '../shared/PostCardSkeleton';
import { PostTypeFilter } from './PostTypeFilter';
import { useArtistPosts } from './useArtistPosts';

/**
 * Read once when the module loads, since the tabs come from the configuration and not from state.
 */
const isTab = EnvironmentConfig.artistTabs.includes('posts');

/** All posts of an artist, or those of one kind. */
export function ArtistPostsView({ state, onFilter, onLikePost }: ViewProps<typeof useArtistPosts>) {
  const { t } = useTranslator('artistPosts');
  // Built apart from its surroundings, because the bottom navigation wraps it in one case and is
  // left out in the other.
  const page = (
    <PageFrame page="ArtistPosts" title={[state.artistName]} margin header={{ title: t('title') }}>
      <PostTypeFilter filter={state.filter} onFilter={onFilter} />
      <InfiniteList
        {...state.list}
        nodes={state.posts?.map(({ node }) => <PostCard key={node.id} post={node} fullWidth sx={cardSize} onLike={onLikePost} />)}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('postNotExist')}
        loadingComponent={<PostSkeletons />}
      />
    </PageFrame>
  );

  return (
    <ArtistThemeProvider>
      {isTab ? <ArtistBottomNavigation isLive={!!state.liveStreamId}>{page}</ArtistBottomNavigation> : page}
    </ArtistThemeProvider>
  );
}

/**
 * Cards and skeletons share this height, so the list doesn't jump when the posts replace their
 * placeholders.
 */
const cardSize = { height: 356 };

/**
 * The size is set from the stack on its direct children, so the skeletons need no `sx` of their
 * own.
 */
const PostSkeletons = () => (
  <Stack spacing={5} sx={{ '& > *': cardSize }}>
    <PostCardSkeleton fullWidth />
    <PostCardSkeleton fullWidth />
    <PostCardSkeleton fullWidth />
  </Stack>
);

export const ArtistPostsContainer = createContainer(useArtistPosts, ArtistPostsView);

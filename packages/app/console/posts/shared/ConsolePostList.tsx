/*
 * Draws a filter by post type above an endless list of post cards, with three skeleton cards as
 * the loading state. It keeps no state: posts, filter and list settings come in from
 * useConsolePosts.
 */
import Stack from '@mui/material/Stack';
import type { ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { PostCard } from '~/features/posts/shared/PostCard';
import { PostCardSkeleton } from '~/features/posts/shared/PostCardSkeleton';
import { PostTypeFilter } from './PostTypeFilter';
import type { useConsolePosts } from './useConsolePosts';

type ConsolePostsProps = ViewProps<() => ReturnType<typeof useConsolePosts>>;

/**
 * onFilter and emptyMessage are taken out by name, so that `actions` holds only what every
 * PostCard is to receive; a new action of the hook reaches the cards without a change here.
 */
export function ConsolePostList({ state, onFilter, emptyMessage, ...actions }: ConsolePostsProps & { emptyMessage: string }) {
  const { artistId, filter, posts, list } = state;
  return (
    <>
      <PostTypeFilter filter={filter} onFilter={onFilter} />
      <InfiniteList
        {...list}
        firstRows={4}
        nodes={posts?.map(({ node }) => (
          <PostCard key={node.id} post={node} fullWidth isConsole userId={artistId} {...actions} />
        ))}
        componentProps={{ spacing: 5 }}
        emptyMessage={emptyMessage}
        loadingComponent={
          <Stack spacing={5}>
            <PostCardSkeleton fullWidth />
            <PostCardSkeleton fullWidth />
            <PostCardSkeleton fullWidth />
          </Stack>
        }
      />
    </>
  );
}

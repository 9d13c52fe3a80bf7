/*
 * Holds the chosen filter and loads the matching posts of the artist, along with the name and the
 * live stream that the page shows around them.
 */
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useLikePost } from '../shared/useLikePost';
import { ArtistPostsDocument, FetchNewArtistPostsDocument } from './ArtistPosts.generated';
import type { PostFilter } from './PostTypeFilter';

export function useArtistPosts() {
  // A route without an artist falls back to the configured one.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const [filter, setFilter] = useState<PostFilter>('general');
  // Left out, not null: the artist's home shows the same cached list of all posts.
  const resourceType = filter === 'general' ? undefined : filter;

  const { data, previousData, page, list } = usePagedList(ArtistPostsDocument, ({ artist }) => artist?.posts, {
    variables: { artistId, pageInput: { limit: 3 }, resourceType },
    fetchNew: { query: FetchNewArtistPostsDocument, variables: { artistId, pageInput: { limit: 30 } } },
  });
  // A new filter changes the query's variables, which can leave `data` empty until the answer
  // arrives. The previous data then keeps the artist's name and live state on screen; the posts
  // themselves come from `page`.
  const { artist } = data ?? previousData ?? {};

  return {
    state: { filter, posts: page?.edges, list, artistName: artist?.displayName, liveStreamId: artist?.currentLive?.id },
    actions: { onFilter: setFilter, onLikePost: useLikePost() },
  };
}

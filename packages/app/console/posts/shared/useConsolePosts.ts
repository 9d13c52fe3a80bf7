import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useAddressChoice } from '~/core/router/useAddressChoice';
import { useSteady } from '~/core/screen/useSteady';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsolePostDocument } from './ConsolePost.generated';
import { PostStatus, PostType } from '~/data/types/schema.generated';
import { useLikePost } from '../../../features/artist-community/shared/posts/useLikePost';
import { useDeletePost } from './useDeletePost';

/** Of the artist's whole list. The cache tells lists apart by it, the order included. */
export const everyStatus = [PostStatus.Scheduled, PostStatus.Published];

export const postFilters = ['all', PostType.Video, PostType.Sound, PostType.Image] as const;
export type PostFilter = (typeof postFilters)[number];

/** The artist's posts that have one of these states; `filter` leaves those of one type. */
export function useConsolePosts(status: PostStatus[]) {
  const { user } = useCurrentUser();
  const artistId = user?.uid ?? '';
  // Whoever comes back from a post finds its card again.
  const [filter, onFilter] = useAddressChoice('type', postFilters);
  const resourceType = filter === 'all' ? undefined : filter;
  const { data, previousData, page, list } = usePagedList(ConsolePostDocument, ({ artist }) => artist?.posts, {
    variables: { artistId, status, resourceType },
  });
  const { artist } = data ?? previousData ?? {};

  return {
    state: { artistId, paymentType: artist?.paymentType, filter, posts: page?.edges, list },
    actions: { onFilter, ...useSteady({ onDeletePost: useDeletePost() }), onLike: useLikePost() },
  };
}

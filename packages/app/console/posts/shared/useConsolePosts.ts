import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useQueryParam } from '~/core/router/useQueryParam';
import { useStableActions } from '~/core/screen/useStableActions';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { PostStatus, PostType } from '~/data/types/schema.generated';
import { useLikePost } from '~/features/posts/shared/useLikePost';
import { ConsolePostDocument } from './ConsolePost.generated';
import { DeletePostDocument } from './DeletePost.generated';

/** For the list of all the artist's posts. Always use this array: Apollo caches a list for each value, even for another order. */
export const allStatuses = [PostStatus.Scheduled, PostStatus.Published];

export const postFilters = ['all', PostType.Video, PostType.Sound, PostType.Image] as const;
export type PostFilter = (typeof postFilters)[number];

/** The artist's posts with one of these statuses; `filter` shows only those of one type. */
export function useConsolePosts(status: PostStatus[]) {
  const { user } = useCurrentUser();
  const artistId = user?.uid ?? '';
  // The filter is in the URL, so that Back returns to the same card.
  const [filter, onFilter] = useQueryParam('type', postFilters);
  const resourceType = filter === 'all' ? undefined : filter;
  const { data, previousData, page, list } = usePagedList(ConsolePostDocument, ({ artist }) => artist?.posts, {
    variables: { artistId, status, resourceType },
  });
  const { artist } = data ?? previousData ?? {};
  const [remove] = useMutation(DeletePostDocument);
  const onDeletePost = (postId: string) => remove({ variables: { postId } });

  return {
    state: { artistId, paymentType: artist?.paymentType, filter, posts: page?.edges, list },
    actions: { onFilter, ...useStableActions({ onDeletePost }), onLike: useLikePost() },
  };
}

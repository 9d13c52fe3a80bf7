import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { BlockUserDocument } from '~/features/comments/shared/BlockUser.generated';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { PostDetailDocument, type PostDetailQuery } from './PostDetail.generated';
import { useLikePost } from './useLikePost';
import { usePostReplies } from './usePostReplies';

/** Partial data: a post from the list that the fan came from is cached without its replies, which are still loading. */
type PartialData = { post?: Partial<NonNullable<PostDetailQuery['post']>> | null; user?: PostDetailQuery['user'] };

interface PostDetailOptions {
  /** Another screen's query for the same fields. */
  document?: typeof PostDetailDocument;
  skip?: boolean;
}

export function usePostDetail({ document = PostDetailDocument, skip }: PostDetailOptions = {}) {
  const { postId = '' } = useRouter().router.query;
  const { user: viewer } = useCurrentUser();
  const { showError } = useMessage();
  const [block] = useMutation(BlockUserDocument);
  const variables = { postId };
  const answer = useQuery(document, { variables, skip, returnPartialData: true, notifyOnNetworkStatusChange: true });
  const { page: replies, list } = usePages(answer, (data) => (data as PartialData).post?.replies, {
    variables,
    furtherLimit: 30,
  });

  const { post: partialPost, user } = (answer.data as PartialData | undefined) ?? {};
  const post = partialPost?.artist ? (partialPost as NonNullable<PostDetailQuery['post']>) : undefined;

  function showAndRethrow(error: unknown): never {
    showError(error);
    throw error;
  }

  return {
    state: {
      failure: getLoadFailure(answer, post),
      post,
      replies,
      // While the replies load, a post that is on screen already needs no placeholders below it.
      list: { ...list, loading: list.loading && !post },
      user,
    },
    actions: {
      ...usePostReplies({ postId, refetch: answer.refetch }),
      onLike: useLikePost(),
      async onReportArtist() {
        const { id = '', formattedAccountId } = post?.artist ?? {};
        const accountId = formattedAccountId ?? '';
        await openReportForm({ email: viewer?.email ?? '', contentType: 'post', contentId: postId, userId: id, accountId }).catch(
          showAndRethrow,
        );
      },
      /** Doesn't refetch the post: it would disappear before the artist's page is there. */
      onBlockArtist: () => block({ variables: { id: post?.artistId ?? '' } }).catch(showAndRethrow),
    },
  };
}

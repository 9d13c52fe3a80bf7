/*
 * Adds deletion to the shared post detail hook. Once `last` is set, it replaces the live state and
 * the query is skipped, so the deleted post isn't requested again.
 */
import { useGoBackAfterDelete } from '~/core/router/useGoBackAfterDelete';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { usePostDetail } from '~/features/posts/shared/usePostDetail';
import { DeletePostDocument } from '../shared/DeletePost.generated';
import { ConsolePostDetailDocument } from './ConsolePostDetail.generated';

export function useConsolePostDetail() {
  const { routerPages } = useRouter();
  const [remove] = useMutation(DeletePostDocument);
  const { last, goBackAfter } = useGoBackAfterDelete<ReturnType<typeof usePostDetail>['state']>();
  const { state, actions } = usePostDetail({ document: ConsolePostDetailDocument, skip: !!last });

  return {
    state: last ?? state,
    actions: {
      ...actions,
      // Hands over the current `state` with the running request, so that the page can still show
      // the post after its removal.
      onDeletePost: (postId: string) => goBackAfter(remove({ variables: { postId } }), state, routerPages.ConsolePost),
    },
  };
}

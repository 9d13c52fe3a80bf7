import { useLeaveAfter } from '~/core/router/useLeaveAfter';
import { useRouter } from '~/core/router/useRouter';
import { usePostDetail } from '~/features/posts/shared/usePostDetail';
import { useDeletePost } from '../shared/useDeletePost';
import { ConsolePostDetailDocument } from './ConsolePostDetail.generated';

export function useConsolePostDetail() {
  const { routerPages } = useRouter();
  const remove = useDeletePost();
  const { last, leaveAfter } = useLeaveAfter<ReturnType<typeof usePostDetail>['state']>();
  const { state, actions } = usePostDetail({ document: ConsolePostDetailDocument, skip: !!last });

  return {
    state: last ?? state,
    actions: {
      ...actions,
      onDeletePost: (postId: string) => leaveAfter(remove(postId), state, routerPages.ConsolePost),
    },
  };
}

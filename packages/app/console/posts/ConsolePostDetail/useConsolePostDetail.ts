import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { usePostDetail } from '~/features/posts/shared/usePostDetail';
import { useDeletePost } from '../shared/useDeletePost';
import { ConsolePostDetailDocument } from './ConsolePostDetail.generated';

export function useConsolePostDetail() {
  const { router, routerPages } = useRouter();
  const remove = useDeletePost();
  /** Keeps the post on display after its deletion, until the next screen can be drawn. */
  const [last, setLast] = useState<ReturnType<typeof usePostDetail>['state']>();
  const { state, actions } = usePostDetail({ document: ConsolePostDetailDocument, skip: !!last });

  return {
    state: last ?? state,
    actions: {
      ...actions,
      async onDeletePost(postId: string) {
        setLast(state);
        try {
          await remove(postId);
        } catch (error) {
          setLast(undefined);
          throw error;
        }
        router.goBack(routerPages.ConsolePost);
      },
    },
  };
}

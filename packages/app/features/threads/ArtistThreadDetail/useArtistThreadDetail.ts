import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useBlockUser } from '~/features/comments/shared/useBlockUser';
import { useArchiveThread } from './useArchiveThread';
import { useThread } from './useThread';

export function useArtistThreadDetail() {
  const { router } = useRouter();
  const { showError } = useMessage();
  /**
   * What the screen shows from the moment the fan deletes the thread or blocks its author: the cache drops the thread
   * at once.
   */
  const [last, setLast] = useState<ReturnType<typeof useThread>['state']>();
  const { state, actions, readAnew } = useThread({ skip: !!last });
  const { threadId, thread } = state;
  const block = useBlockUser();
  const archive = useArchiveThread(async () => (await readAnew()) !== null);

  async function leaveWith(act: Promise<unknown>) {
    setLast(state);
    try {
      await act;
    } catch (error) {
      setLast(undefined);
      showError(error);
      throw error;
    }
    router.goBack(state.defaultBackPage);
  }
  const onBlockAuthor = (userId: string) => leaveWith(block(userId));

  return {
    state: last ?? state,
    actions: {
      ...actions,
      onBlockAuthor,
      /** Blocking the thread's author or artist removes the thread too, so the fan leaves it. */
      onBlockUser: (userId: string) =>
        [thread?.createdByUser?.id, thread?.artistId].includes(userId) ? onBlockAuthor(userId) : actions.onBlockUser(userId),
      onDeleteThread: () => leaveWith(archive(threadId)),
    },
  };
}

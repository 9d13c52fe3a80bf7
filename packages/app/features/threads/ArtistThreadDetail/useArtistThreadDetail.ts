/*
 * Extends `useThread` with the actions that end in leaving the thread: deleting it and blocking
 * its author or artist. They run through `goBackAfter`. Once `last` is set, `useThread` is told to
 * skip and `last` is returned as the state instead, so the screen keeps its content while the fan
 * leaves.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useGoBackAfterDelete } from '~/core/router/useGoBackAfterDelete';
import { useMutation } from '~/data/client/useMutation';
import { BlockUserDocument } from '~/features/comments/shared/BlockUser.generated';
import { ArchiveArtistThreadChannelDocument } from './ArtistThreadDetail.generated';
import { useThread } from './useThread';

export function useArtistThreadDetail() {
  const { showError } = useMessage();
  const { last, goBackAfter } = useGoBackAfterDelete<ReturnType<typeof useThread>['state']>();
  const { state, actions } = useThread({ skip: !!last });
  const { threadId, thread } = state;
  const [block] = useMutation(BlockUserDocument);
  const [archive] = useMutation(ArchiveArtistThreadChannelDocument);

  // Takes a promise, so the mutation is already running when `goBackAfter` gets it.
  const leaveWith = (act: Promise<unknown>) =>
    goBackAfter(act, state, state.defaultBackPage).catch((error: unknown) => {
      showError(error);
      // Thrown again so that the caller learns of the failure; otherwise `ThreadMenu` would show
      // its success message after a failed deletion.
      throw error;
    });
  const onBlockAuthor = (userId: string) => leaveWith(block({ variables: { id: userId } }));

  return {
    state: last ?? state,
    actions: {
      ...actions,
      onBlockAuthor,
      /** Blocking the thread's author or artist removes the thread too, so the fan leaves it. */
      onBlockUser: (userId: string) =>
        [thread?.createdByUser?.id, thread?.artistId].includes(userId) ? onBlockAuthor(userId) : actions.onBlockUser(userId),
      onDeleteThread: () => leaveWith(archive({ variables: { archiveArtistThreadChannelId: threadId } })),
    },
  };
}

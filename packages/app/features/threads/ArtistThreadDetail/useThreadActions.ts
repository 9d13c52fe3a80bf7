import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { useLike } from '~/features/comments/shared/useLike';
import {
  LikeArtistThreadChannelDocument,
  UnlikeArtistThreadChannelDocument,
  UpdateArtistThreadMuteStatusDocument,
} from './ArtistThreadDetail.generated';

const { applicationKey } = EnvironmentConfig;

/** What a fan can do with a thread without leaving it. `readAnew` loads the thread from the server. */
export function useThreadActions(
  thread: ThreadBoxFragment | undefined,
  readAnew: () => Promise<ThreadBoxFragment | null | undefined>,
) {
  const { analytics } = useAnalytics();
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const [like] = useMutation(LikeArtistThreadChannelDocument);
  const [unlike] = useMutation(UnlikeArtistThreadChannelDocument);
  const [switchMute] = useMutation(UpdateArtistThreadMuteStatusDocument);
  const { id = '', artistId } = thread ?? {};

  const onLikeOrUnlike = useLike(async (liked, expected) => {
    const optimistic = { __typename: 'ArtistThreadChannel' as const, ...expected };
    if (liked) {
      const optimisticResponse = () => ({ likeArtistThreadChannel: optimistic });
      await like({ variables: { likeArtistThreadChannelId: id }, optimisticResponse });
    } else {
      const optimisticResponse = () => ({ unlikeArtistThreadChannel: optimistic });
      await unlike({ variables: { unlikeArtistThreadChannelId: id }, optimisticResponse });
    }
    analytics?.track(liked ? 'click_likeThread' : 'click_unlikeThread', { applicationKey, artistId, threadId: id });
  });

  // The mutation toggles the setting: sent again after a lost answer, it would undo itself.
  const setNotification = useSettle({
    about: `mute ${id}`,
    act(isAllowNotification: boolean, requestId) {
      const updateArtistThreadMuteStatus = { __typename: 'ArtistThreadChannel' as const, id, isAllowNotification };
      return switchMute({ variables: { id }, requestId, optimisticResponse: () => ({ updateArtistThreadMuteStatus }) });
    },
    isDone: async (isAllowNotification) => (await readAnew())?.isAllowNotification === isAllowNotification,
  });
  const [onUpdateArtistThreadMuteStatus] = useOneAtATime(() => setNotification(!thread?.isAllowNotification).catch(showError));

  return {
    onLikeOrUnlike,
    onUpdateArtistThreadMuteStatus: () => onUpdateArtistThreadMuteStatus(),
    async onReportAuthor() {
      const { id: userId = '', formattedAccountId } = thread?.createdByUser ?? {};
      const accountId = formattedAccountId ?? '';
      const report = { email: user?.email ?? '', contentType: 'thread', contentId: id, userId, accountId };
      await openReportForm(report).catch((error: unknown) => {
        showError(error);
        throw error;
      });
    },
  };
}

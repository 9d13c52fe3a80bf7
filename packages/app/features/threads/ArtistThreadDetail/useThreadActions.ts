/*
 * Builds the handlers for liking, muting and reporting one thread. Likes and the mute switch go
 * out as mutations with an optimistic response, so the cached thread changes at once and falls
 * back if the request fails. Reporting opens a form filled with the author's and the viewer's
 * details. The hook may be called before the thread is loaded, since it reads each field of the
 * thread with a fallback.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { useLike } from '~/features/comments/shared/useLike';
import { useTranslator } from '~/locales/useTranslator';
import {
  LikeArtistThreadChannelDocument,
  UnlikeArtistThreadChannelDocument,
  UpdateArtistThreadMuteStatusDocument,
} from './ArtistThreadDetail.generated';

const { applicationKey } = EnvironmentConfig;

/** What a fan can do with a thread without leaving it. */
export function useThreadActions(thread: ThreadBoxFragment | undefined) {
  const { t } = useTranslator('threadDetail');
  const { analytics } = useAnalytics();
  const { user } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const [like] = useMutation(LikeArtistThreadChannelDocument);
  const [unlike] = useMutation(UnlikeArtistThreadChannelDocument);
  const [switchMute] = useMutation(UpdateArtistThreadMuteStatusDocument);
  const { id = '', artistId } = thread ?? {};

  const onLikeOrUnlike = useLike(async (liked, expected) => {
    // The typename and the expected fields together let the cache find the thread's record and
    // change it before the server answers.
    const optimistic = { __typename: 'ArtistThreadChannel' as const, ...expected };
    if (liked) {
      const optimisticResponse = () => ({ likeArtistThreadChannel: optimistic });
      await like({ variables: { likeArtistThreadChannelId: id }, optimisticResponse });
    } else {
      const optimisticResponse = () => ({ unlikeArtistThreadChannel: optimistic });
      await unlike({ variables: { unlikeArtistThreadChannelId: id }, optimisticResponse });
    }
    // Reached after the mutation has resolved, so a like that was rejected isn't tracked.
    analytics?.track(liked ? 'click_likeThread' : 'click_unlikeThread', { applicationKey, artistId, threadId: id });
  });

  const [onUpdateArtistThreadMuteStatus] = useAsyncAction(async () => {
    // The new value is the opposite of the cached one. A missing value counts as off, so the first
    // switch then expects true.
    const expected = { __typename: 'ArtistThreadChannel' as const, id, isAllowNotification: !thread?.isAllowNotification };
    const optimisticResponse = () => ({ updateArtistThreadMuteStatus: expected });
    const { data } = await switchMute({ variables: { id }, optimisticResponse });
    // Compares with false because a null answer doesn't say that notifications are off. Turning
    // them on shows no message.
    if (data.updateArtistThreadMuteStatus?.isAllowNotification === false) showMessage(t('notificationsOff'));
  });

  return {
    onLikeOrUnlike,
    // Ends the error here, so callers get a promise that doesn't reject when the mutation fails.
    onUpdateArtistThreadMuteStatus: () => onUpdateArtistThreadMuteStatus().catch(showError),
    async onReportAuthor() {
      const { id: userId = '', formattedAccountId } = thread?.createdByUser ?? {};
      const accountId = formattedAccountId ?? '';
      const report = { email: user?.email ?? '', contentType: 'thread', contentId: id, userId, accountId };
      await openReportForm(report).catch((error: unknown) => {
        showError(error);
        // Thrown again after the message, so that the caller doesn't take a failed report for a
        // finished one.
        throw error;
      });
    },
  };
}

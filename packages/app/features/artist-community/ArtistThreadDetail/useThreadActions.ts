/*
 * Likes, mutes and reports a thread for the page that shows it. Likes and the notification switch
 * hand the cache their expected result before the server answers, while a report opens a form
 * filled in from the thread and the current user. Only the switch may read the thread anew, to
 * find out whether a change went through although its answer was lost.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { openReportForm } from '~/core/comments/openReportForm';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { isTransportFailure } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { useLike } from '../shared/useLike';
import {
  LikeArtistThreadChannelDocument,
  UnlikeArtistThreadChannelDocument,
  UpdateArtistThreadMuteStatusDocument,
} from './ArtistThreadDetail.generated';

const { applicationKey } = EnvironmentConfig;

/** What a fan does with a thread and still stays there. `readAnew` asks the server for it as it is now. */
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
  // The thread may still be undefined, but the hooks below must run on every render all the same.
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
    // A rejected mutation skips this line, so only likes and unlikes that went through are
    // tracked.
    analytics?.track(liked ? 'click_likeThread' : 'click_unlikeThread', { applicationKey, artistId, threadId: id });
  });

  const [onUpdateArtistThreadMuteStatus] = useOneAtATime(async () => {
    // The mutation takes nothing but the id, so the wanted value is worked out here for the
    // optimistic answer. A missing flag counts as off and becomes true.
    const isAllowNotification = !thread?.isAllowNotification;
    const updateArtistThreadMuteStatus = { __typename: 'ArtistThreadChannel' as const, id, isAllowNotification };
    try {
      await switchMute({ variables: { id }, optimisticResponse: () => ({ updateArtistThreadMuteStatus }) });
    } catch (error) {
      // The server turns the switch over: after a lost answer, another tap could turn it back.
      const now = isTransportFailure(error) ? await readAnew().catch(() => undefined) : undefined;
      // Silent when the fresh read already shows the wanted value. Going from false to true, a
      // read of true means that the change was made; a read of false, a failed read and any error
      // other than a lost answer are shown.
      if (now?.isAllowNotification !== isAllowNotification) showError(error);
    }
  });

  return {
    onLikeOrUnlike,
    // Drops the arguments of its caller, such as the event of a press.
    onUpdateArtistThreadMuteStatus: () => onUpdateArtistThreadMuteStatus(),
    async onReportAuthor() {
      const { id: userId = '', formattedAccountId } = thread?.createdByUser ?? {};
      const accountId = formattedAccountId ?? '';
      const report = { email: user?.email ?? '', contentType: 'thread', contentId: id, userId, accountId };
      // The error is shown here and thrown on, so that the caller doesn't take the report for
      // opened.
      await openReportForm(report).catch((error: unknown) => {
        showError(error);
        throw error;
      });
    },
  };
}

/*
 * Connects the shared comment hooks to one mission. The reply target is held by `useReplyToReply`
 * and passed to `useCommunityComments`, whose result feeds `useCommentActions`. The handlers that
 * set and clear the target are returned among the same actions.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { missionComments } from '~/features/comments/shared/missionComments';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { useCommunityComments } from '~/features/comments/shared/useCommunityComments';
import { useReplyToReply } from '~/features/comments/shared/useReplyToReply';

const { applicationKey } = EnvironmentConfig;

interface MissionCommentsOptions {
  missionId: string;
  artistId: string | undefined;
  refetch: () => Promise<unknown>;
}

/** The comments below a mission: writing, liking, deleting and reporting them. */
export function useMissionComments({ missionId, artistId = '', refetch }: MissionCommentsOptions) {
  const { analytics } = useAnalytics();
  const { data: replyTo, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();

  const actions = useCommentActions({
    ...useCommunityComments(missionComments, { id: missionId, artistId, replyTo }),
    contentType: 'mission-comments',
    refetch,
    // Every finished action is tracked, but only a sent comment clears the reply target. Otherwise
    // the next comment would go to the same target, while clearing it on other events would lose a
    // reply still being written.
    onDone(event) {
      analytics?.track(event, { applicationKey, missionId, artistId, name: 'missionDetail' });
      if (event === 'click_sendComment') onRemoveReplyToReply();
    },
  });

  return {
    replyToDisplayName: replyTo.replyToDisplayName,
    actions: { ...actions, onReplyToReply, onRemoveReplyToReply },
  };
}

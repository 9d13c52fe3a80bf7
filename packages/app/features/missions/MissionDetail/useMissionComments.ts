import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { missionComments } from '~/features/comments/shared/missionComments';
import type { CommentList } from '~/features/comments/shared/types';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { useCommunityComments } from '~/features/comments/shared/useCommunityComments';
import { useReplyToReply } from '~/features/comments/shared/useReplyToReply';
import { MissionDetailDocument } from './MissionDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface MissionCommentsOptions {
  missionId: string;
  artistId: string | undefined;
  comments: CommentList;
  refetch: () => Promise<unknown>;
}

/** What fans say below a mission, and do with it. */
export function useMissionComments({ missionId, artistId = '', comments, refetch }: MissionCommentsOptions) {
  const { analytics } = useAnalytics();
  const { data: replyTo, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();
  const client = useGraphqlClient();

  const actions = useCommentActions({
    ...useCommunityComments(missionComments, { id: missionId, artistId, replyTo }),
    comments,
    contentType: 'mission-comments',
    refetch,
    async readAgain(limit) {
      const variables = { missionId, pageInput: { limit } };
      const { data } = await client.query({ query: MissionDetailDocument, variables, fetchPolicy: 'network-only' });
      return data?.mission?.comments;
    },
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

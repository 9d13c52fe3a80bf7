import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { threadComments } from '~/features/comments/shared/threadComments';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { useCommunityComments } from '~/features/comments/shared/useCommunityComments';
import { useReplyToReply } from '~/features/comments/shared/useReplyToReply';

const { applicationKey } = EnvironmentConfig;

interface ThreadCommentsOptions {
  threadId: string;
  artistId: string;
  refetch: () => Promise<unknown>;
  onWritten: () => void;
}

/** The comments in a thread: writing, liking, deleting and reporting them. */
export function useThreadComments({ threadId, artistId, refetch, onWritten }: ThreadCommentsOptions) {
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const { data: replyTo, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();
  const actions = useCommentActions({
    ...useCommunityComments(threadComments, { id: threadId, artistId, replyTo }),
    refetch,
    contentType: 'thread-comments',
    onLikeFailed: showError,
    onDone(event) {
      if (event === 'click_sendComment' || event === 'click_deleteComment')
        analytics?.track(event, { applicationKey, threadId, artistId, name: 'thread' });
      if (event !== 'click_sendComment') return;
      onRemoveReplyToReply();
      onWritten();
    },
  });
  return { replyTo, actions: { ...actions, onReplyToReply, onRemoveReplyToReply } };
}

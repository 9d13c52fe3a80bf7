import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { threadComments } from '~/features/comments/shared/threadComments';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { useCommunityComments } from '~/features/comments/shared/useCommunityComments';
import { useReplyToReply } from '~/features/comments/shared/useReplyToReply';
import { ThreadDetailDocument } from './ArtistThreadDetail.generated';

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
  const client = useGraphqlClient();
  const { data: replyTo, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();

  /** With a query of its own: during the page's own `refetch` nothing is marked as read. */
  function fetchNewComments() {
    const variables = { artistThreadChannelId: threadId };
    // The answer to an earlier request may lack this comment.
    const context = { queryDeduplication: false };
    client.query({ query: ThreadDetailDocument, variables, fetchPolicy: 'network-only', context }).catch(() => undefined);
  }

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
      // Others may have written before this comment. A reply stands elsewhere.
      if (!replyTo.replyToCommentId) fetchNewComments();
    },
  });
  return { replyTo, actions: { ...actions, onReplyToReply, onRemoveReplyToReply } };
}

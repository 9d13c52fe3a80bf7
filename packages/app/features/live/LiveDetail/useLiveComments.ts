import { useMemo, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { usePagedList } from '~/core/widgets/usePagedList';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { useBlockUser } from '~/features/comments/shared/useBlockUser';
import { type LiveComment, mergeComments, newestComments } from '../shared/stream/comments';
import { GetOlderCommentsDocument } from '../shared/stream/LiveEvents.generated';
import { useLiveEvents } from '../shared/stream/useLiveEvents';

/** What was said before, and what is being said, without those whom the fan has blocked here. */
export function useLiveComments(id: string, { isFresh, isAccessible }: { isFresh: boolean; isAccessible: boolean }) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const block = useBlockUser();
  const [blocked, setBlocked] = useState<readonly string[]>([]);
  const { page, list } = usePagedList(GetOlderCommentsDocument, (data) => data.liveStreamComments, {
    variables: newestComments(id),
    skip: !isFresh,
  });
  const { received, likeCount, audienceCount } = useLiveEvents(id, { skip: !isAccessible });

  const comments = useMemo(() => {
    const paged = (page?.edges ?? []).map(({ node }) => node as LiveComment);
    return mergeComments(paged, received).filter(({ commenter }) => !blocked.includes(commenter?.id ?? ''));
  }, [page, received, blocked]);

  return {
    comments,
    list,
    likeCount,
    audienceCount,
    onReport: ({ id: contentId, commenter }: LiveComment) =>
      openReportForm({
        email: user?.email ?? '',
        contentType: 'live-comments',
        contentId,
        userId: commenter?.id ?? '',
        accountId: commenter?.formattedAccountId ?? '',
      }).catch(showError),
    async onBlock({ commenter }: LiveComment) {
      if (!commenter) return;
      try {
        await block(commenter.id);
        setBlocked((before) => [...before, commenter.id]);
      } catch (error) {
        showError(error);
      }
    },
  };
}

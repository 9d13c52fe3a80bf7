import { useMemo, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { BlockUserDocument } from '~/features/comments/shared/BlockUser.generated';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { giftsAmong, type LiveComment, mergeComments, newestComments } from '../shared/stream/comments';
import { GetOlderCommentsDocument } from '../shared/stream/LiveEvents.generated';
import { useLiveEvents } from '../shared/stream/useLiveEvents';

/** What was said before, and what is being said, without those whom the fan has blocked here. */
export function useLiveComments(id: string, { isFresh, isAccessible }: { isFresh: boolean; isAccessible: boolean }) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const [block] = useMutation(BlockUserDocument);
  const [blocked, setBlocked] = useState<readonly string[]>([]);
  const { page, list } = usePagedList(GetOlderCommentsDocument, (data) => data.liveStreamComments, {
    variables: newestComments(id),
    skip: !isFresh,
  });
  const talk = useLiveEvents(id, { skip: !isAccessible });

  const paged = useMemo(() => (page?.edges ?? []).map(({ node }) => node as LiveComment), [page]);
  const { comments, sendPoints } = useMemo(() => {
    const isWanted = ({ commenter }: LiveComment) => !blocked.includes(commenter?.id ?? '');
    const wanted = mergeComments(paged, talk.comments).filter(isWanted);
    return { comments: wanted, sendPoints: giftsAmong(wanted) };
  }, [paged, talk.comments, blocked]);

  return {
    talk,
    comments,
    sendPoints,
    list,
    // What has come past the cache lacks the fields that it computes.
    onReport: ({ id: contentId, commenter }: LiveComment) =>
      openReportForm({
        email: user?.email ?? '',
        contentType: 'live-comments',
        contentId,
        userId: commenter?.id ?? '',
        accountId: commenter?.accountId ? `@${commenter.accountId}` : '',
      }).catch(showError),
    async onBlock({ commenter }: LiveComment) {
      if (!commenter) return;
      try {
        await block({ variables: { id: commenter.id } });
        setBlocked((before) => [...before, commenter.id]);
      } catch (error) {
        showError(error);
      }
    },
  };
}

/*
 * Builds the list of comments from two sources, the earlier pages and the live events, and lets
 * the fan report a comment or block its author. The sources are merged first, then comments by
 * blocked users are taken out, and the gifts are picked from what is left, so a blocked user's
 * gifts vanish too. `events` is also handed on whole, because the caller reads the counts from it
 * and adds sent comments through it.
 */
import { useMemo, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { BlockUserDocument } from '~/features/comments/shared/BlockUser.generated';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { filterGifts, firstPageVariables, type LiveComment, mergeComments } from '../shared/stream/comments';
import { GetOlderCommentsDocument } from '../shared/stream/LiveEvents.generated';
import { useLiveEvents } from '../shared/stream/useLiveEvents';

/** The stream's earlier and new comments, without those of users whom the fan has blocked here. */
export function useLiveComments(id: string, { isFresh, isAccessible }: { isFresh: boolean; isAccessible: boolean }) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const [block] = useMutation(BlockUserDocument);
  // Ids blocked since this hook was mounted, which hides their comments at once without loading
  // the list again.
  const [blocked, setBlocked] = useState<readonly string[]>([]);
  const { page, list } = usePagedList(GetOlderCommentsDocument, (data) => data.liveStreamComments, {
    variables: firstPageVariables(id),
    skip: !isFresh,
  });
  // Needs access to the stream, unlike the earlier pages above, which wait for `isFresh` alone.
  const events = useLiveEvents(id, { skip: !isAccessible });

  // Memoised because a new array on each render would make the merge below run each time.
  const paged = useMemo(() => (page?.edges ?? []).map(({ node }) => node), [page]);
  const { comments, sendPoints } = useMemo(() => {
    const isVisible = ({ commenter }: LiveComment) => !blocked.includes(commenter?.id ?? '');
    const visible = mergeComments(paged, events.comments).filter(isVisible);
    return { comments: visible, sendPoints: filterGifts(visible) };
  }, [paged, events.comments, blocked]);

  return {
    events,
    comments,
    sendPoints,
    list,
    // Comments that didn't go through Apollo's cache lack the fields that it computes, such as `formattedAccountId`.
    onReport: ({ id: contentId, commenter }: LiveComment) =>
      openReportForm({
        email: user?.email ?? '',
        contentType: 'live-comments',
        contentId,
        userId: commenter?.id ?? '',
        accountId: commenter?.accountId ? `@${commenter.accountId}` : '',
      }).catch(showError),
    async onBlock({ commenter }: LiveComment) {
      // Without an author there is no id to block.
      if (!commenter) return;
      try {
        await block({ variables: { id: commenter.id } });
        // Added after the server has agreed, so a failed block hides nothing. The updater form
        // matters when two blocks overlap: each adds to the latest list, where a copy from the
        // render could lose one of them.
        setBlocked((before) => [...before, commenter.id]);
      } catch (error) {
        // The error isn't passed on, so the comment menu closes after a failed block as well.
        showError(error);
      }
    },
  };
}

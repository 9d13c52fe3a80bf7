/*
 * Loads the comments on the item named in the URL and supplies the actions on them. The reply
 * target is kept by `useReplyToReply` and goes two ways: into the shared comment actions, so that
 * a new comment can refer to it, and into the state, where the view shows the name.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { usePromptLoginOnOpen } from '~/core/loginPrompt/usePromptLoginOnOpen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { itemComments } from '../shared/itemComments';
import { useCommentActions } from '../shared/useCommentActions';
import { useCommunityComments } from '../shared/useCommunityComments';
import { useReplyToReply } from '../shared/useReplyToReply';
import { ItemCommentDocument } from './ItemComment.generated';

const { applicationKey } = EnvironmentConfig;

export function useItemComment() {
  const { itemId = '' } = useRouter().router.query;
  const { analytics } = useAnalytics();
  const { data: replyTo, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();
  const answer = usePagedList(ItemCommentDocument, ({ item }) => item?.comments, {
    variables: { itemId },
  });
  const { data, page, list, refetch } = answer;
  // Empty until the item has loaded; the view turns that into undefined for the theme.
  const artistId = data?.item?.issuedArtist?.id ?? '';
  usePromptLoginOnOpen();

  const actions = useCommentActions({
    ...useCommunityComments(itemComments, { id: itemId, artistId, replyTo }),
    refetch,
    contentType: 'item-comments',
    // Each finished action is tracked under its own event name. Sending a comment also clears the
    // reply target, or the next comment would still be a reply to the same one.
    onDone(event) {
      analytics?.track(event, { applicationKey, itemId, artistId, name: 'itemDetail' });
      if (event === 'click_sendComment') onRemoveReplyToReply();
    },
  });

  return {
    state: {
      itemId,
      artistId,
      failure: getLoadFailure(answer, data?.item),
      comments: page,
      list,
      user: data?.user,
      replyToDisplayName: replyTo.replyToDisplayName,
    },
    actions: { ...actions, onReplyToReply, onRemoveReplyToReply },
  };
}

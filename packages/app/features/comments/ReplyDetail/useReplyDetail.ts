/*
 * Loads a comment with its replies and prepares the state and actions for the view. The route
 * gives the kind of parent and the two ids; the entry in `commentParents` gives the query to read
 * with and the documents to change with. The answer feeds the paged replies, the failure and the
 * target of a new reply, and its `refetch` is handed to the actions.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import type { CommentParentType } from '../shared/types';
import { useCommentActions } from '../shared/useCommentActions';
import { useCommunityComments } from '../shared/useCommunityComments';
import { artistIdOf, commentOf, commentParents } from './commentParents';

const { applicationKey } = EnvironmentConfig;

export function useReplyDetail() {
  // Without a type in the route the parent counts as an item.
  const { type = 'items', id = '', commentId = '' } = useRouter().router.query;
  const { analytics } = useAnalytics();
  const { name, query, documents } = commentParents[type as CommentParentType];
  const variables = { id, commentId, pageInput: { limit: 100 } };
  const answer = useQuery(query, { variables, notifyOnNetworkStatusChange: true });
  // Further pages have the server's own size.
  const { page: replies, list } = usePages(answer, (data) => commentOf(data)?.replies, { variables: { id, commentId } });

  const { data } = answer;
  const comment = data && commentOf(data);
  const artistId = data ? artistIdOf(data) : '';
  const [wasLoaded, setWasLoaded] = useState(false);
  // Setting state while rendering makes React render again at once, and the `!wasLoaded` check
  // ends that after one round. The flag is never reset: when a loaded comment disappears, `comment
  // || wasLoaded` is still true.
  if (comment && !wasLoaded) setWasLoaded(true);

  const commenter = comment?.commenter;
  // The account is undefined until the comment has loaded; the view keeps `isReady` false for that
  // time.
  const replyTo = { replyToCommentId: commentId, replyToAccountId: commenter?.accountId ?? undefined };
  const actions = useCommentActions({
    ...useCommunityComments(documents, { id, artistId, replyTo }),
    refetch: answer.refetch,
    contentType: name,
    // Other events pass without being tracked. `threadId` holds the parent's id for missions and
    // items too, and `name` tells the kinds apart.
    onDone(event) {
      if (event === 'click_sendComment' || event === 'click_deleteComment')
        analytics?.track(event, { applicationKey, threadId: id, artistId, name });
    },
  });

  return {
    state: {
      rootCollectionId: id,
      artistId,
      // A fan who deletes this comment stays here, and mustn't read "not found".
      failure: getLoadFailure(answer, comment || wasLoaded),
      // Its replies have a list of their own.
      comment: comment && { ...comment, replies: null },
      replies,
      list,
      user: data?.user,
    },
    actions,
  };
}

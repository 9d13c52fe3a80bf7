import { useEffect, useEffectEvent, useState } from 'react';
import { untilAnswered } from '~/core/forms/untilAnswered';
import { onEventGap } from '~/data/client/eventGaps';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useSubscription } from '~/data/client/useSubscription';
import { type LiveComment, newestComments, receive } from './comments';
import {
  GetOlderCommentsDocument,
  LiveStreamCommentCreatedDocument,
  LiveStreamLikedDocument,
  LiveStreamSubscribedDocument,
} from './LiveEvents.generated';

const readCount = (event: object | null | undefined) => (event && 'count' in event ? Number(event.count) : 0);

/** What happens in a live stream from now on, with what was said while the connection was lost. */
export function useLiveEvents(id: string, { skip }: { skip: boolean }) {
  const options = { variables: { id }, skip };
  const [received, setReceived] = useState<readonly LiveComment[]>([]);
  const likes = useSubscription(LiveStreamLikedDocument, options);
  const audience = useSubscription(LiveStreamSubscribedDocument, options);
  useSubscription(LiveStreamCommentCreatedDocument, {
    ...options,
    ignoreResults: true,
    onData: ({ liveStreamCommentCreated: comment }) => comment && setReceived((before) => receive(before, comment)),
  });

  const client = useGraphqlClient();
  const catchUp = useEffectEvent(async () => {
    const { data } = await client.query({
      query: GetOlderCommentsDocument,
      variables: newestComments(id),
      fetchPolicy: 'network-only',
    });
    const missed = (data?.liveStreamComments?.edges ?? []).map(({ node }) => node as LiveComment);
    setReceived((before) => missed.reduce(receive, before));
  });
  useEffect(() => (skip ? undefined : onEventGap(() => void untilAnswered(() => catchUp()))), [skip]);

  return {
    received,
    likeCount: readCount(likes.data?.liveStreamLiked),
    audienceCount: readCount(audience.data?.liveStreamSubscribed),
  };
}

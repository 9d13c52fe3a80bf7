import { useState } from 'react';
import { useSubscription } from '~/data/client/useSubscription';
import { LiveStreamCommentCreatedDocument, LiveStreamLikedDocument, LiveStreamSubscribedDocument } from './LiveEvents.generated';
import { type LiveComment, receive } from './comments';

const readCount = (event: object | null | undefined) => (event && 'count' in event ? Number(event.count) : 0);

/** What happens in a live stream from now on. */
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
  return {
    received,
    likeCount: readCount(likes.data?.liveStreamLiked),
    audienceCount: readCount(audience.data?.liveStreamSubscribed),
  };
}

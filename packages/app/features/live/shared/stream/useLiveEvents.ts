import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { untilAnswered } from '~/core/forms/untilAnswered';
import { reconnections } from '~/data/client/reconnections';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useSubscription } from '~/data/client/useSubscription';
import { type LiveComment, newestComments } from './comments';
import { LiveStreamCommentCreatedDocument, LiveStreamLikedDocument, LiveStreamSubscribedDocument } from './LiveEvents.generated';
import { readBack } from './readBack';
import { createTalk, mostComments } from './talk';

/**
 * In milliseconds: by then a server that takes the connection again also knows what this screen listens to. What happened before
 * is only in the list, and might come right after an earlier look at it.
 */
const untilHeard = 1000;

const readCount = (event: { count?: number | null } | object | null | undefined) =>
  event && 'count' in event ? event.count : undefined;

interface LiveEventsOptions {
  skip: boolean;
  /** Reads all that was said while the connection was lost, and not only the end of it. */
  missesNothing?: boolean;
}

/** What happens in a live stream from now on, with what was said while the connection was lost. */
export function useLiveEvents(id: string, { skip, missesNothing = false }: LiveEventsOptions) {
  const { user } = useCurrentUser();
  const [talk] = useState(createTalk);
  const options = { variables: { id }, skip, ignoreResults: true, fetchPolicy: 'no-cache' } as const;
  useSubscription(LiveStreamLikedDocument, {
    ...options,
    onData: ({ liveStreamLiked }) => talk.count({ likeCount: readCount(liveStreamLiked) }),
  });
  useSubscription(LiveStreamSubscribedDocument, {
    ...options,
    onData: ({ liveStreamSubscribed }) => talk.count({ audienceCount: readCount(liveStreamSubscribed) }),
  });
  useSubscription(LiveStreamCommentCreatedDocument, {
    ...options,
    onData: ({ liveStreamCommentCreated: comment }) => comment && talk.say(comment, comment.commenter?.id === user?.uid),
  });

  const client = useGraphqlClient();
  const catchUp = useEffectEvent(async () => {
    // What is pushed from now on must not end the search, although it is known by the time when the server answers.
    const known = new Set(talk.readLatest().map((comment) => comment.id));
    const most = missesNothing && known.size ? mostComments : newestComments(id).pageInput.limit;
    await new Promise((go) => setTimeout(go, untilHeard));
    await untilAnswered(async () => talk.add(await readBack(client, id, { known, most })));
  });
  useEffect(() => {
    if (skip) return;
    reconnections.addEventListener('reconnected', catchUp);
    return () => reconnections.removeEventListener('reconnected', catchUp);
  }, [skip]);

  const { setReading, readLatest } = talk;
  return {
    ...useSyncExternalStore(talk.subscribe, talk.read),
    setReading,
    readLatest,
    /** For what the fan has said: the stream's events may not bring it. */
    sayOwn: (comment: LiveComment) => talk.say(comment, true),
  };
}

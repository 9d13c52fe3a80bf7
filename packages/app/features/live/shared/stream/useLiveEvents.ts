import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { connectionEvents } from '~/data/client/connectionEvents';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useSubscription } from '~/data/client/useSubscription';
import { type LiveComment, mergeComments, newestComments, pointsOf } from './comments';
import { LiveStreamCommentCreatedDocument, LiveStreamLikedDocument, LiveStreamSubscribedDocument } from './LiveEvents.generated';
import { readBack } from './readBack';

/** In milliseconds. A star's stream brings dozens of events each second: drawn one by one, they would leave time for nothing else. */
const pause = 400;
/** So many comments within a pause are more than anybody can read. */
const crowd = 4;
/** A star's talk of half a minute. An hour of it has a quarter of a million comments. */
const mostComments = 2000;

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

/**
 * What happens in a live stream from now on, with what was said while the connection was lost. It stays out of the data cache,
 * which would keep all of it, and store it on the device.
 */
export function useLiveEvents(id: string, { skip, missesNothing = false }: LiveEventsOptions) {
  const [comments, setComments] = useState<readonly LiveComment[]>([]);
  const [isCrowd, setIsCrowd] = useState(false);
  const [counts, setCounts] = useState({ likeCount: 0, audienceCount: 0 });

  const coming = useRef<LiveComment[]>([]);
  const counted = useRef(counts);
  useEffect(() => {
    const timer = setInterval(() => {
      const said = coming.current.splice(0);
      // The artist sees all gifts of the stream, however long ago they were given.
      const keep = (comment: LiveComment, place: number, all: readonly LiveComment[]) =>
        place >= all.length - mostComments || pointsOf(comment) !== 0;
      if (said.length) setComments((before) => mergeComments(before, said).filter(keep));
      setIsCrowd(said.length >= crowd);
      setCounts(counted.current);
    }, pause);
    return () => clearInterval(timer);
  }, []);
  const say = (...said: LiveComment[]) => void coming.current.push(...said);
  function count(name: keyof typeof counts, event: Parameters<typeof readCount>[0]) {
    const number = readCount(event) ?? counted.current[name];
    counted.current = { ...counted.current, [name]: number };
  }

  const options = { variables: { id }, skip, ignoreResults: true, fetchPolicy: 'no-cache' } as const;
  useSubscription(LiveStreamLikedDocument, {
    ...options,
    onData: ({ liveStreamLiked }) => count('likeCount', liveStreamLiked),
  });
  useSubscription(LiveStreamSubscribedDocument, {
    ...options,
    onData: ({ liveStreamSubscribed }) => count('audienceCount', liveStreamSubscribed),
  });
  useSubscription(LiveStreamCommentCreatedDocument, {
    ...options,
    onData: ({ liveStreamCommentCreated: comment }) => comment && say(comment),
  });

  const client = useGraphqlClient();
  const catchUp = useEffectEvent(async () => {
    // What is pushed from now on must not end the search, although it is known by the time when the server answers.
    const known = new Set([...comments, ...coming.current].map((comment) => comment.id));
    const most = missesNothing && known.size ? mostComments : newestComments(id).pageInput.limit;
    await new Promise((go) => setTimeout(go, untilHeard));
    await retryUntilAnswered(async () => say(...(await readBack(client, id, { known, most }))));
  });
  useEffect(() => {
    if (skip) return;
    connectionEvents.addEventListener('reconnected', catchUp);
    return () => connectionEvents.removeEventListener('reconnected', catchUp);
  }, [skip]);

  return { ...counts, comments, isCrowd, say };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { connectionEvents } from '~/data/client/connectionEvents';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useSubscription } from '~/data/client/useSubscription';
import { firstPageVariables, type LiveComment, mergeComments, pointsOf } from './comments';
import { fetchMissedComments } from './fetchMissedComments';
import { LiveStreamCommentCreatedDocument, LiveStreamLikedDocument, LiveStreamSubscribedDocument } from './LiveEvents.generated';

/** In milliseconds. A star's stream has dozens of events per second, too many to render one by one. */
const updateInterval = 400;
/** More comments within an update than anybody can read. */
const crowdSize = 4;
/** Half a minute of a star's stream. An hour of it has a quarter of a million comments. */
const maxComments = 2000;

/**
 * In milliseconds, after the screen has opened or reconnected: by then the server has its subscriptions. Comments from before that
 * aren't pushed, so an earlier query could miss some.
 */
const subscribeDelay = 1000;

const readCount = (event: { count?: number | null } | object | null | undefined) =>
  event && 'count' in event ? event.count : undefined;

interface LiveEventsOptions {
  skip: boolean;
  /** Fetches the comments from before the screen opened, and after a lost connection all that were missed, not only the newest. */
  fetchesAllMissed?: boolean;
}

/**
 * A live stream's new comments, likes and audience, with the comments that were missed while the connection was lost. They stay
 * out of Apollo's cache, which would keep all of them and store them on the device.
 */
export function useLiveEvents(id: string, { skip, fetchesAllMissed = false }: LiveEventsOptions) {
  const [comments, setComments] = useState<readonly LiveComment[]>([]);
  const [isCrowd, setIsCrowd] = useState(false);
  const [counts, setCounts] = useState({ likeCount: 0, audienceCount: 0 });

  const pendingComments = useRef<LiveComment[]>([]);
  const latestCounts = useRef(counts);
  useEffect(() => {
    const timer = setInterval(() => {
      const added = pendingComments.current.splice(0);
      // The artist sees all gifts of the stream, however long ago they were given.
      const isKept = (comment: LiveComment, index: number, all: readonly LiveComment[]) =>
        index >= all.length - maxComments || pointsOf(comment) !== 0;
      if (added.length) setComments((before) => mergeComments(before, added).filter(isKept));
      setIsCrowd(added.length >= crowdSize);
      setCounts(latestCounts.current);
    }, updateInterval);
    return () => clearInterval(timer);
  }, []);
  const addComments = (...added: LiveComment[]) => void pendingComments.current.push(...added);
  function updateCount(name: keyof typeof counts, event: Parameters<typeof readCount>[0]) {
    const count = readCount(event) ?? latestCounts.current[name];
    latestCounts.current = { ...latestCounts.current, [name]: count };
  }

  const options = { variables: { id }, skip, ignoreResults: true, fetchPolicy: 'no-cache' } as const;
  useSubscription(LiveStreamLikedDocument, {
    ...options,
    onData: ({ liveStreamLiked }) => updateCount('likeCount', liveStreamLiked),
  });
  useSubscription(LiveStreamSubscribedDocument, {
    ...options,
    onData: ({ liveStreamSubscribed }) => updateCount('audienceCount', liveStreamSubscribed),
  });
  useSubscription(LiveStreamCommentCreatedDocument, {
    ...options,
    onData: ({ liveStreamCommentCreated: comment }) => comment && addComments(comment),
  });

  const client = useGraphqlClient();
  const catchUp = useEffectEvent(async () => {
    // Read now: a comment that is pushed during the query must not end it before the missed ones.
    const known = new Set([...comments, ...pendingComments.current].map((comment) => comment.id));
    const max = fetchesAllMissed ? maxComments : firstPageVariables(id).pageInput.limit;
    await new Promise((resolve) => setTimeout(resolve, subscribeDelay));
    await retryUntilAnswered(async () => addComments(...(await fetchMissedComments(client, id, { known, max }))));
  });
  useEffect(() => {
    if (skip) return;
    if (fetchesAllMissed) void catchUp();
    connectionEvents.addEventListener('reconnected', catchUp);
    return () => connectionEvents.removeEventListener('reconnected', catchUp);
  }, [skip, fetchesAllMissed]);

  return { ...counts, comments, isCrowd, addComments };
}

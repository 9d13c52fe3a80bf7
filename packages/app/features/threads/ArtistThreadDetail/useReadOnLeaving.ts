import { useEffect, useEffectEvent } from 'react';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { type CommentList, flattenComments } from '~/features/comments/shared/types';
import { ThreadDetailDocument, type ThreadDetailQuery } from './ArtistThreadDetail.generated';

type Thread = NonNullable<ThreadDetailQuery['artistThreadChannel']>;

interface Visit {
  threadId: string;
  /** The comments that were on screen before the server answered. */
  seen: CommentList;
  isAnswered: boolean;
  markRead: (thread: Thread) => Promise<unknown>;
}

/**
 * Marks a thread as read when the fan saw all of it from the cache and left before the server answered. Only that
 * answer tells whether there were newer comments, which the mark would cover too.
 */
export function useReadOnLeaving({ threadId, seen, isAnswered, markRead }: Visit) {
  const client = useGraphqlClient();

  const leave = useEffectEvent(async () => {
    if (isAnswered || !seen?.edges?.length) return;
    const known = new Set(flattenComments(seen).map(({ id }) => id));
    const variables = { artistThreadChannelId: threadId };
    const { data } = await client.query({ query: ThreadDetailDocument, variables, fetchPolicy: 'network-only' });
    const thread = data?.artistThreadChannel;
    if (thread && flattenComments(thread.comments).every(({ id }) => known.has(id))) await markRead(thread);
  });
  // After a failure, the next visit marks the thread as read.
  useEffect(() => () => void leave().catch(() => undefined), []);
}

import { useEffect, useEffectEvent } from 'react';
import { type CommentList, rowsOf } from '~/core/comments/types';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { ThreadDetailDocument, type ThreadDetailQuery } from './ArtistThreadDetail.generated';

type Thread = NonNullable<ThreadDetailQuery['artistThreadChannel']>;

interface Visit {
  threadId: string;
  /** What the fan has seen while the server hasn't answered for this visit. */
  seen: CommentList;
  isAnswered: boolean;
  markRead: (thread: Thread) => Promise<unknown>;
}

/**
 * A fan may have seen all of a thread that the device keeps, and leave before the server answers. Whether that was all
 * only its answer tells: leaving alone marks nothing as read, for the mark also covers what has come since.
 */
export function useReadOnLeaving({ threadId, seen, isAnswered, markRead }: Visit) {
  const client = useGraphqlClient();

  const leave = useEffectEvent(async () => {
    if (isAnswered || !seen?.edges?.length) return;
    const known = new Set(rowsOf(seen).map(({ id }) => id));
    const variables = { artistThreadChannelId: threadId };
    const { data } = await client.query({ query: ThreadDetailDocument, variables, fetchPolicy: 'network-only' });
    const thread = data?.artistThreadChannel;
    if (thread && rowsOf(thread.comments).every(({ id }) => known.has(id))) await markRead(thread);
  });
  // The next visit tells it again.
  useEffect(() => () => void leave().catch(() => undefined), []);
}

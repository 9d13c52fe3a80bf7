import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { setAppBadge } from '~/core/push/setAppBadge';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { UpdateThreadUnreadDocument } from './ArtistThreadDetail.generated';

/**
 * How far the fan had read when this visit began, and telling the server that all is read now. Give the thread as the
 * server has answered for this visit: a list knows it from an earlier one.
 */
export function useReadMark(thread: ThreadBoxFragment | undefined) {
  const { user } = useCurrentUser();
  const { cache } = useGraphqlClient();
  // Its answer holds the time of this visit, which isn't for the cache.
  const [update] = useMutation(UpdateThreadUnreadDocument, { fetchPolicy: 'no-cache' });
  const [readUntil, setReadUntil] = useState<number | null>();
  if (thread && readUntil === undefined) setReadUntil(thread.userUnread?.lastReadAt ?? null);

  async function markRead({ id: parentId, artistId }: Pick<ThreadBoxFragment, 'id' | 'artistId'>) {
    if (!user) return;
    const inputs = { artistId: artistId ?? '', parentId, userUnreadType: 'artist_thread' as const };
    const { updateUserUnread: read } = (await update({ variables: { inputs } })).data;
    if (!read) return;
    const total = read.totalUnreadMentionCount ?? 0;
    const keepTotal = { totalUnreadMentionCount: () => total };
    cache.modify({
      id: cache.identify({ __typename: 'UserUnread', id: read.id }),
      fields: { ...keepTotal, unreadMentionCount: () => read.unreadMentionCount ?? 0 },
    });
    cache.modify({ id: cache.identify({ __typename: 'Artist', id: artistId }), fields: keepTotal });
    await setAppBadge(total);
  }
  // Nothing is lost by a failure: the next visit tells it again.
  const markQuietly = () => thread && void markRead(thread).catch(() => undefined);
  const markOnOpening = useEffectEvent(markQuietly);

  const isKnown = readUntil !== undefined;
  useEffect(() => {
    if (isKnown) markOnOpening();
  }, [isKnown]);

  return {
    readUntil,
    markRead,
    /** Whoever writes has seen what was new. */
    onWritten() {
      setReadUntil(null);
      markQuietly();
    },
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { setAppBadge } from '~/core/device/setAppBadge';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { UpdateThreadUnreadDocument } from './ArtistThreadDetail.generated';

/**
 * Marks the thread as read on the server, and keeps how far the fan had read before this visit. `thread` must be the server's
 * answer of this visit: what a list has cached may be older.
 */
export function useReadMark(thread: ThreadBoxFragment | undefined) {
  const { user } = useCurrentUser();
  const { cache } = useGraphqlClient();
  // Not cached: the answer has the time of this visit, and unread comments are found by the time of the last one.
  const [update] = useMutation(UpdateThreadUnreadDocument, { fetchPolicy: 'no-cache' });
  const [readUntil, setReadUntil] = useState<number | null>();
  if (thread && readUntil === undefined) setReadUntil(thread.userUnread?.lastReadAt ?? null);

  async function markRead() {
    if (!thread || !user) return;
    const { id: parentId, artistId } = thread;
    const inputs = { artistId: artistId ?? '', parentId, userUnreadType: 'artist_thread' as const };
    const { updateUserUnread: read } = (await update({ variables: { inputs } })).data;
    if (!read) return;
    const total = read.totalUnreadMentionCount ?? 0;
    const totalField = { totalUnreadMentionCount: () => total };
    cache.modify({
      id: cache.identify({ __typename: 'UserUnread', id: read.id }),
      fields: { ...totalField, unreadMentionCount: () => read.unreadMentionCount ?? 0 },
    });
    cache.modify({ id: cache.identify({ __typename: 'Artist', id: artistId }), fields: totalField });
    await setAppBadge(total);
  }
  // After a failure, the next visit marks the thread as read.
  const markQuietly = () => void markRead().catch(() => undefined);
  const markOnOpening = useEffectEvent(markQuietly);

  const isKnown = readUntil !== undefined;
  useEffect(() => {
    if (isKnown) markOnOpening();
  }, [isKnown]);

  return {
    readUntil,
    /** A fan who writes a comment has seen the new ones. */
    onWritten() {
      setReadUntil(null);
      markQuietly();
    },
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useQuery } from '~/data/client/useQuery';
import { useLiveViewerChannel } from '../shared/channel/useLiveViewerChannel';
import { useTellChannelFailure } from '../shared/channel/useTellChannelFailure';
import { useUnloadHandler } from '../shared/channel/useUnloadHandler';
import { ArtistCurrentLiveStreamDocument, LiveDetailDocument } from './LiveDetail.generated';

const pollInterval = 10_000;

interface WatchedStreamOptions {
  /** Whether queries may go out already. */
  isFresh: boolean;
  /** In milliseconds, while a purchase waits for its points; else 0. */
  creditPoll: number;
}

/** The stream as the server tells it, and being in its channel as long as it is live. */
export function useWatchedStream(id: string, { isFresh, creditPoll }: WatchedStreamOptions) {
  const { user } = useCurrentUser();
  const { isActive } = useActiveScreen();
  const { showError } = useMessage();
  const tellChannelFailure = useTellChannelFailure();

  const [isRead, setIsRead] = useState(false);
  const { data } = useQuery(LiveDetailDocument, {
    variables: { id, platform: getPlatform() },
    skip: !isFresh,
    // What couldn't be read is asked for again.
    pollInterval: creditPoll || (isRead ? 0 : pollInterval),
    onCompleted: () => setIsRead(true),
    onError: showError,
  });
  const liveStream = data?.liveStream;
  const { token, status } = liveStream ?? {};
  const isAccessible = liveStream?.isAccessible ?? false;

  // It also brings the stream's present status into the cache, from where the query above reads it.
  const { data: current } = useQuery(ArtistCurrentLiveStreamDocument, {
    variables: { artistId: liveStream?.artistId ?? '' },
    skip: !liveStream?.artistId,
    fetchPolicy: 'network-only',
    pollInterval,
  });
  // Only an answer ends the viewing: a failed request knows nothing of the artist.
  const isOverNow = liveStream === null || status === 'ended' || (!!current?.artist && !current.artist.currentLive);
  const [isOver, setIsOver] = useState(false);
  if (isOverNow && !isOver) setIsOver(true);

  const channel = useLiveViewerChannel(liveStream, user?.uid ?? '');
  const { tokenExpired, leaveChannel } = channel;
  useUnloadHandler(leaveChannel);
  const enter = () => void channel.joinChannel(tellChannelFailure);
  const join = useEffectEvent(enter);
  const leave = useEffectEvent(() => void leaveChannel());
  // The artist's own account would take the place of the device that is on air.
  const isOwn = user?.uid === liveStream?.artistId;
  const mayJoin = isAccessible && !isOwn && status === 'live' && !isOver && isActive;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another token means another stay
  useEffect(() => {
    if (!mayJoin) return;
    join();
    return () => leave();
  }, [mayJoin, token]);

  async function toggleAudio() {
    await channel.toggleAudio();
    // Another device of the fan may have taken this one's place.
    if (mayJoin) enter();
  }

  return { data, liveStream, isAccessible, isEnded: isOver || tokenExpired, channel: { ...channel, toggleAudio } };
}

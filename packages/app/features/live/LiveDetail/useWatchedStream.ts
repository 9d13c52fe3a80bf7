import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useQuery } from '~/data/client/useQuery';
import { useLiveViewerChannel } from '../shared/channel/useLiveViewerChannel';
import { useShowChannelError } from '../shared/channel/useShowChannelError';
import { useUnloadHandler } from '../shared/channel/useUnloadHandler';
import { ArtistCurrentLiveStreamDocument, LiveDetailDocument } from './LiveDetail.generated';

const pollInterval = 10_000;

/** The stream's data, and its video channel, which is joined while the stream is live. No query is sent before `isFresh`. */
export function useWatchedStream(id: string, isFresh: boolean) {
  const { user } = useCurrentUser();
  const { isActive } = useActiveScreen();
  const { showError } = useMessage();
  const showChannelError = useShowChannelError();

  const [isLoaded, setIsLoaded] = useState(false);
  const { data } = useQuery(LiveDetailDocument, {
    variables: { id, platform: getPlatform() },
    skip: !isFresh,
    // After an error the query is sent again.
    pollInterval: isLoaded ? 0 : pollInterval,
    onCompleted: () => setIsLoaded(true),
    onError: showError,
  });
  const liveStream = data?.liveStream;
  const { token, status } = liveStream ?? {};
  const isAccessible = liveStream?.isAccessible ?? false;

  const [isOver, setIsOver] = useState(false);
  // This also updates the stream's status in the cache, where the query above reads it.
  const { data: current } = useQuery(ArtistCurrentLiveStreamDocument, {
    variables: { artistId: liveStream?.artistId ?? '' },
    skip: !liveStream?.artistId,
    fetchPolicy: 'network-only',
    pollInterval: isOver ? 0 : pollInterval,
    // Also in a hidden tab: it would stay in the channel after the stream's end, and the video service bills that.
    skipPollAttempt: () => false,
  });
  // Only an answer can say that the stream has ended, not a failed request.
  const isOverNow = liveStream === null || status === 'ended' || (!!current?.artist && !current.artist.currentLive);
  if (isOverNow && !isOver) setIsOver(true);

  const channel = useLiveViewerChannel(liveStream, user?.uid ?? '');
  const { tokenExpired, leaveChannel } = channel;
  useUnloadHandler(leaveChannel);
  const joinChannel = () => void channel.joinChannel(showChannelError);
  const join = useEffectEvent(joinChannel);
  const leave = useEffectEvent(() => void leaveChannel());
  // Joining with the artist's own account would disconnect the device that is broadcasting.
  const isOwn = user?.uid === liveStream?.artistId;
  const mayJoin = isAccessible && !isOwn && status === 'live' && !isOver && isActive;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new token needs a new connection
  useEffect(() => {
    if (!mayJoin) return;
    join();
    return () => leave();
  }, [mayJoin, token]);

  async function toggleAudio() {
    await channel.toggleAudio();
    // Joins again if another device of the fan had replaced this one.
    if (mayJoin) joinChannel();
  }

  return { data, liveStream, isAccessible, isOwn, isEnded: isOver || tokenExpired, channel: { ...channel, toggleAudio } };
}

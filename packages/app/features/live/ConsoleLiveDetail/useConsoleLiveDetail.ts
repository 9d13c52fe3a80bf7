/*
 * Runs the artist's screen during a live stream. A polled query gives the stream and the artist,
 * live events give comments and counts, and `useBroadcast` handles the channel; the result is
 * split into state to draw and actions to call. The stream ends here in two ways: the artist or an
 * expired token stops it, or a poll shows that it is over already. Both lead through
 * `leaveForFinish`, which is given the way to leave the channel.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { EndLiveStreamDocument } from '../shared/stream/EndLiveStream.generated';
import { useTranslator } from '~/locales/useTranslator';
import { giftsAmong } from '../shared/stream/comments';
import { useFreshCache } from '../shared/stream/useFreshCache';
import { useLeaveForFinish } from '../shared/stream/useLeaveForFinish';
import { useLiveEvents } from '../shared/stream/useLiveEvents';
import { useShareLiveStream } from '../shared/stream/useShareLiveStream';
import { ConsoleLiveDetailDocument } from './ConsoleLiveDetail.generated';
import { useBroadcast } from './useBroadcast';

const pollInterval = 10_000;
/**
 * In seconds, unlike the poll interval. A stream that began 90.5 seconds ago has used 91, which
 * leaves 7109; after two hours the result stays at 0.
 */
const longestStream = 2 * 60 * 60;

/** In whole seconds. */
const timeLeft = (startedAt: number) => Math.max(0, longestStream - Math.ceil((Date.now() - startedAt) / 1000));

export function useConsoleLiveDetail() {
  const { t } = useTranslator('consoleLiveDetail');
  const { user } = useCurrentUser();
  const { router } = useRouter();
  const { showError } = useMessage();
  const uid = user?.uid ?? '';
  const { liveStreamId = '' } = router.query;

  // Query and live events both wait for this, so neither starts before the cache is reported
  // fresh.
  const isFresh = useFreshCache();
  const { data } = useQuery(ConsoleLiveDetailDocument, {
    variables: { id: liveStreamId },
    skip: !isFresh,
    pollInterval,
    onError: showError,
  });
  const { artist, liveStream } = data ?? {};
  const startedAt = liveStream?.startedAt;
  // Worked out when `startedAt` changes, not on each render or poll, so it is the time left at
  // that moment and doesn't count down. It is also 0 before the start, which `hasStarted` tells
  // apart from a stream whose time is up.
  const duration = useMemo(() => (startedAt ? timeLeft(startedAt) : 0), [startedAt]);
  const { received, likeCount, audienceCount } = useLiveEvents(liveStreamId, { skip: !isFresh });
  const broadcast = useBroadcast(liveStream, uid);
  const share = useShareLiveStream(liveStreamId);

  const leaveForFinish = useLeaveForFinish(broadcast.leaveChannel);
  const [endLiveStream] = useMutation(EndLiveStreamDocument);
  const [onStopStream, endingLiveStream] = useOneAtATime(async () => {
    try {
      // The order matters: if ending fails, the error is shown and the artist stays in the
      // channel, able to try again.
      await endLiveStream({ variables: { id: liveStreamId } });
      await leaveForFinish(liveStreamId);
    } catch (error) {
      showError(error);
    }
  });

  // An effect event sees the latest callback without being a dependency, so the effect below runs
  // when the token's state changes and not on every render.
  const stop = useEffectEvent(() => void onStopStream());
  useEffect(() => {
    if (broadcast.tokenExpired) stop();
  }, [broadcast.tokenExpired]);

  // The stream is over on the server here, so this only leaves and sends no second request to end
  // it.
  const follow = useEffectEvent(() => void leaveForFinish(liveStreamId));
  useEffect(() => {
    if (liveStream?.status === 'ended') follow();
  }, [liveStream?.status]);

  return {
    state: {
      showComment: broadcast.showComment,
      hasStarted: !!startedAt,
      duration,
      likeCount,
      audienceCount,
      isPremium: liveStream?.isPremium ?? false,
      playingVideo: broadcast.playingVideo,
      playingAudio: broadcast.playingAudio,
      endingLiveStream,
      artistId: uid,
      artist: artist ?? null,
      comments: received,
      sendPoints: giftsAmong(received),
    },
    actions: {
      toggleVideo: broadcast.toggleVideo,
      toggleAudio: broadcast.toggleAudio,
      switchCamera: broadcast.switchCamera,
      toggleComment: broadcast.toggleComment,
      // Drops whatever the caller passes, such as a press event.
      onStopStream: () => onStopStream(),
      onShare() {
        const names = { displayName: artist?.displayName };
        return share({
          title: t('ogpTitle', names),
          description: t('ogpDescription', names),
          imageUrl: artist?.avatar?.uri ?? '',
        });
      },
    },
  };
}

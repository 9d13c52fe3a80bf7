/*
 * Gathers everything the artist's broadcast screen needs. The polled query supplies the stream,
 * which `useBroadcast` sends to, while `useLiveEvents` supplies counts and comments. A broadcast
 * ends in one of three ways: the artist stops it, its token expires, or a poll reports that it has
 * ended. All three go through `useStreamEnd`, which is given the function for leaving the channel.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useStreamEnd } from '~/console/live/shared/useStreamEnd';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { filterGifts } from '~/features/live/shared/stream/comments';
import { useFreshCache } from '~/features/live/shared/stream/useFreshCache';
import { useLiveEvents } from '~/features/live/shared/stream/useLiveEvents';
import { useShareLiveStream } from '~/features/live/shared/stream/useShareLiveStream';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleLiveDetailDocument } from './ConsoleLiveDetail.generated';
import { useBroadcast } from './useBroadcast';

/**
 * In milliseconds, unlike the durations below. An end that was made elsewhere is noticed at the
 * next poll, so up to about ten seconds late.
 */
const pollInterval = 10_000;
/** In seconds. */
const maxDuration = 2 * 60 * 60;

/** In whole seconds. */
const timeLeft = (startedAt: number) => Math.max(0, maxDuration - Math.ceil((Date.now() - startedAt) / 1000));

export function useConsoleLiveDetail() {
  const { t } = useTranslator('consoleLiveDetail');
  const { user } = useCurrentUser();
  const { router } = useRouter();
  const { showError } = useMessage();
  const uid = user?.uid ?? '';
  const { liveStreamId = '' } = router.query;

  const isFresh = useFreshCache();
  const { data } = useQuery(ConsoleLiveDetailDocument, {
    variables: { id: liveStreamId },
    skip: !isFresh,
    pollInterval,
    // Also in a hidden tab: camera and microphone would stay on after the stream's end.
    skipPollAttempt: () => false,
    onError: showError,
  });
  const { artist, liveStream } = data ?? {};
  const startedAt = liveStream?.startedAt;
  // Computed once per start time, so that polls and other renders don't change it. A part of a
  // second counts as a whole one: 90.5 seconds after the start, 7200 - 91 = 7109 are left.
  const duration = useMemo(() => (startedAt ? timeLeft(startedAt) : 0), [startedAt]);
  const events = useLiveEvents(liveStreamId, { skip: !isFresh, fetchesAllMissed: true });
  const broadcast = useBroadcast(liveStream, uid);
  const share = useShareLiveStream(liveStreamId);

  const { endStream, endingLiveStream, leaveForFinish } = useStreamEnd(broadcast.leaveChannel);
  // An effect event sees the latest `endStream` and id without being a dependency, so the effect
  // below reacts to the token alone and doesn't run again at each render.
  const stop = useEffectEvent(() => void endStream(liveStreamId));
  useEffect(() => {
    if (broadcast.tokenExpired) stop();
  }, [broadcast.tokenExpired]);

  // Also runs if the first result already says that the stream has ended, as when the page is
  // opened late. Here the stream needs no ending, only leaving.
  const follow = useEffectEvent(() => void leaveForFinish(liveStreamId));
  useEffect(() => {
    if (liveStream?.status === 'ended') follow();
  }, [liveStream?.status]);

  return {
    state: {
      showComment: broadcast.showComment,
      hasStarted: !!startedAt,
      duration,
      likeCount: events.likeCount,
      audienceCount: events.audienceCount,
      isPremium: liveStream?.isPremium ?? false,
      playingVideo: broadcast.playingVideo,
      playingAudio: broadcast.playingAudio,
      endingLiveStream,
      artistId: uid,
      artist: artist ?? null,
      isCrowd: events.isCrowd,
      comments: events.comments,
      sendPoints: filterGifts(events.comments),
    },
    actions: {
      toggleVideo: broadcast.toggleVideo,
      toggleAudio: broadcast.toggleAudio,
      switchCamera: broadcast.switchCamera,
      toggleComment: broadcast.toggleComment,
      // Returns the promise, unlike `stop`, which discards it.
      onStopStream: () => endStream(liveStreamId),
      // Until the artist's name is loaded, or if there is none, the general title and description
      // are shared.
      onShare() {
        const { displayName, avatar } = artist ?? {};
        return share({
          title: displayName ? t('ogpTitle', { displayName }) : t('metaTitle'),
          description: displayName ? t('ogpDescription', { displayName }) : t('metaDescription'),
          imageUrl: avatar?.uri ?? '',
        });
      },
    },
  };
}

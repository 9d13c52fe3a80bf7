import { useEffect, useEffectEvent, useState } from 'react';
import { useOnScreen } from '~/core/router/useOnScreen';
import { getLiveStreamSetting, removeLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useLiveBroadcasterChannel } from '~/features/live/shared/channel/useLiveBroadcasterChannel';
import { useTellChannelFailure } from '~/features/live/shared/channel/useTellChannelFailure';
import { useUnloadHandler } from '~/features/live/shared/channel/useUnloadHandler';
import type { ConsoleLiveDetailQuery } from './ConsoleLiveDetail.generated';

type Stream = ConsoleLiveDetailQuery['liveStream'];

/** Goes on air with the choices of the screen before, which also outlive a reload. */
export function useBroadcast(liveStream: Stream | undefined, uid: string) {
  const { onScreen } = useOnScreen();
  const tell = useTellChannelFailure();
  const channel = useLiveBroadcasterChannel();
  const [storedShowComment, setStoredShowComment] = useState(false);
  const [chosenShowComment, setShowComment] = useState<boolean>();
  const showComment = chosenShowComment ?? storedShowComment;
  useUnloadHandler(channel.leaveChannel);

  const start = useEffectEvent(async () => {
    if (liveStream?.status === 'ended') return;
    const { showVideo, playAudio, facingMode, ...stored } = await getLiveStreamSetting().catch(() => ({}) as Stored);
    setStoredShowComment(stored.showComment ?? false);
    await channel.prepareChannel(showVideo, playAudio, facingMode === 'environment' ? facingMode : 'user').catch(tell);
    if (liveStream?.status === 'live') await channel.createChannel(liveStream, uid, tell).catch(tell);
  });
  const isKnown = liveStream !== undefined && uid !== '';
  useEffect(() => {
    if (isKnown) void start();
  }, [isKnown]);

  useEffect(() => {
    if (onScreen) return () => void removeLiveStreamSetting().catch(() => undefined);
  }, [onScreen]);

  return {
    ...channel,
    showComment,
    toggleComment: () => setShowComment(!showComment),
    toggleVideo: () => channel.toggleVideo().catch(tell),
    toggleAudio: () => channel.toggleAudio().catch(tell),
    switchCamera: () => channel.switchCamera().catch(tell),
  };
}

type Stored = Awaited<ReturnType<typeof getLiveStreamSetting>>;

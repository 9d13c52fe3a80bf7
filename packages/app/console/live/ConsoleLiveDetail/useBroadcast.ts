import { useEffect, useEffectEvent, useState } from 'react';
import { useLiveBroadcasterChannel } from '~/console/live/shared/useLiveBroadcasterChannel';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useStableActions } from '~/core/screen/useStableActions';
import { getLiveStreamSetting, removeLiveStreamSetting, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useTellChannelFailure } from '~/features/live/shared/channel/useTellChannelFailure';
import { useUnloadHandler } from '~/features/live/shared/channel/useUnloadHandler';
import type { ConsoleLiveDetailQuery } from './ConsoleLiveDetail.generated';

type Stream = ConsoleLiveDetailQuery['liveStream'];

/** Goes on air with the choices of the screen before, which also outlive a reload. */
export function useBroadcast(liveStream: Stream | undefined, uid: string) {
  const { isActive, isStillActive } = useActiveScreen();
  const tell = useTellChannelFailure();
  const channel = useLiveBroadcasterChannel();
  const [storedShowComment, setStoredShowComment] = useState<boolean>();
  const [chosenShowComment, setShowComment] = useState<boolean>();
  const showComment = chosenShowComment ?? storedShowComment ?? false;
  useUnloadHandler(channel.leaveChannel);

  async function goOnAir() {
    if (liveStream?.status === 'live') await channel.createChannel(liveStream, uid, tell).catch(tell);
  }

  const start = useEffectEvent(async () => {
    if (liveStream?.status === 'ended') return;
    const stored = await getLiveStreamSetting().catch(() => ({}) as Stored);
    const { showVideo = false, playAudio = false, facingMode } = stored;
    setStoredShowComment(stored.showComment ?? false);
    await channel.prepareChannel(showVideo, playAudio, facingMode === 'environment' ? facingMode : 'user').catch(tell);
    // Anybody can send the artist a link to this page. What wasn't chosen before waits for a tap.
    if (showVideo || playAudio) await goOnAir();
  });
  const isKnown = liveStream !== undefined && uid !== '';
  useEffect(() => {
    if (isKnown) void start();
  }, [isKnown]);

  useEffect(() => {
    if (isActive) return () => void removeLiveStreamSetting().catch(() => undefined);
  }, [isActive]);

  const { store } = useStableActions({
    store(changes?: { showComment: boolean }) {
      // Until the stored choices have been read, nothing is wanted yet; and leaving the stage removes them.
      if (storedShowComment === undefined || !isStillActive()) return;
      void setLiveStreamSetting({ showComment, ...channel.readWanted(), ...changes });
    },
  });

  /** Stores at the tap what is wanted: devices take their time, and after a reload what was off has to stay off. */
  async function turn(device: () => Promise<void>) {
    const turning = device();
    store();
    try {
      await turning;
    } catch (error) {
      store();
      return tell(error);
    }
    // Another device of the account may have taken this one's place.
    await goOnAir();
  }

  return {
    ...channel,
    showComment,
    toggleComment() {
      setShowComment(!showComment);
      store({ showComment: !showComment });
    },
    toggleVideo: () => turn(channel.toggleVideo),
    toggleAudio: () => turn(channel.toggleAudio),
    switchCamera: () => turn(channel.switchCamera),
  };
}

type Stored = Awaited<ReturnType<typeof getLiveStreamSetting>>;

import { useEffect, useEffectEvent, useState } from 'react';
import { useLiveBroadcasterChannel } from '~/console/live/shared/useLiveBroadcasterChannel';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useStableActions } from '~/core/screen/useStableActions';
import { getLiveStreamSetting, removeLiveStreamSetting, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useShowChannelError } from '~/features/live/shared/channel/useShowChannelError';
import { useUnloadHandler } from '~/features/live/shared/channel/useUnloadHandler';
import type { ConsoleLiveDetailQuery } from './ConsoleLiveDetail.generated';

type Stream = ConsoleLiveDetailQuery['liveStream'];

/** Broadcasts with the devices that were chosen on the screen before. The choices are stored, and so survive a reload. */
export function useBroadcast(liveStream: Stream | undefined, uid: string) {
  const { isActive, isStillActive } = useActiveScreen();
  const showChannelError = useShowChannelError();
  const { dismiss } = useMessage();
  const channel = useLiveBroadcasterChannel();
  const [storedShowComment, setStoredShowComment] = useState<boolean>();
  const [chosenShowComment, setShowComment] = useState<boolean>();
  const showComment = chosenShowComment ?? storedShowComment ?? false;
  useUnloadHandler(channel.leaveChannel);

  async function joinChannel() {
    if (liveStream?.status === 'live') await channel.createChannel(liveStream, uid, showChannelError).catch(showChannelError);
  }

  const start = useEffectEvent(async () => {
    if (liveStream?.status === 'ended') return;
    const stored = await getLiveStreamSetting().catch(() => ({}) as Stored);
    const { showVideo = false, playAudio = false, facingMode } = stored;
    setStoredShowComment(stored.showComment ?? false);
    await channel
      .prepareChannel(showVideo, playAudio, facingMode === 'environment' ? facingMode : 'user')
      .catch(showChannelError);
    // Anybody can send the artist a link to this page, so without stored choices the broadcast waits for a tap. That may have come
    // before the stream was known.
    const wanted = channel.readWanted();
    if (showVideo || playAudio || wanted.showVideo || wanted.playAudio) await joinChannel();
  });
  const isKnown = liveStream !== undefined && uid !== '';
  useEffect(() => {
    if (isKnown) void start();
  }, [isKnown]);

  // The artist's own video goes on, so nothing else would show that nobody sees it.
  const showConnectionError = useEffectEvent(() => showChannelError({ code: 'NETWORK_ERROR' }));
  useEffect(() => {
    if (!channel.isReconnecting) return;
    const message = showConnectionError();
    return () => dismiss(message);
  }, [channel.isReconnecting, dismiss]);

  useEffect(() => {
    if (isActive) return () => void removeLiveStreamSetting().catch(() => undefined);
  }, [isActive]);

  const { store } = useStableActions({
    store(changes?: { showComment: boolean }) {
      // Not before the stored choices have been read, nor after the artist has left, which removes them.
      if (storedShowComment === undefined || !isStillActive()) return;
      void setLiveStreamSetting({ showComment, ...channel.readWanted(), ...changes });
    },
  });

  /** Stores the choice at the tap, since opening a device takes time, and a device that was off must stay off after a reload. */
  async function toggle(device: () => Promise<void>) {
    const toggling = device();
    store();
    try {
      await toggling;
    } catch (error) {
      store();
      return showChannelError(error);
    }
    // Joins if this device isn't in the channel: the broadcast has waited for this tap, or another device has replaced this one.
    await joinChannel();
  }

  return {
    ...channel,
    showComment,
    toggleComment() {
      setShowComment(!showComment);
      store({ showComment: !showComment });
    },
    toggleVideo: () => toggle(channel.toggleVideo),
    toggleAudio: () => toggle(channel.toggleAudio),
    switchCamera: () => toggle(channel.switchCamera),
  };
}

type Stored = Awaited<ReturnType<typeof getLiveStreamSetting>>;

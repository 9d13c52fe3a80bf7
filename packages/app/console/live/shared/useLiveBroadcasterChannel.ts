import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { enterChannel, openVideoService, type Stay } from '~/features/live/shared/channel/liveChannelClient';
import type { FacingMode } from '~/features/live/shared/channel/VideoService';
import { liveDevices } from './liveDevices';

interface Channel {
  channelName?: string | null;
  token?: string | null;
}

const opposite = { user: 'environment', environment: 'user' } as const;

/**
 * The artist's camera and microphone, and sending them. They belong to the screen: whoever leaves it gives the devices
 * back and ends sending, and what was still on its way then does nothing.
 */
export function useLiveBroadcasterChannel() {
  const { isActive } = useActiveScreen();
  const isHere = useRef(false);
  const stay = useRef<Stay>(null);
  const { playingVideo, playingAudio, facingMode } = useReactiveVar(liveDevices.state);
  const [tokenExpired, setTokenExpired] = useState(false);

  async function prepareChannel(showVideo = true, playAudio = true, facing: FacingMode = 'user') {
    if (isHere.current) await liveDevices.prepare(showVideo, playAudio, facing);
  }

  async function createChannel({ channelName, token }: Channel, uid: string, onFailure?: (error: unknown) => void) {
    if (!isHere.current || stay.current) return;
    const own = enterChannel(
      { role: 'host', channelName, token, uid },
      {
        onTokenExpired() {
          setTokenExpired(true);
          void leaveChannel();
        },
        onReplaced: () => void leaveChannel(),
        onFailure,
      },
    );
    stay.current = own;
    if (!(await own.joined)) return;
    const { client } = await openVideoService();
    if (!own.isOver()) await liveDevices.sendTo(client);
  }

  async function leaveChannel() {
    const left = stay.current;
    if (!left) return;
    stay.current = null;
    liveDevices.giveBack();
    await left.leave();
  }

  const leaveScreen = useEffectEvent(() => {
    isHere.current = false;
    void leaveChannel();
    liveDevices.giveBack();
  });
  useEffect(() => {
    if (!isActive) return;
    isHere.current = true;
    return () => leaveScreen();
  }, [isActive]);

  return {
    facingMode,
    playingVideo,
    playingAudio,
    tokenExpired,
    prepareChannel,
    createChannel,
    leaveChannel,
    removeMediaTrack: liveDevices.giveBack,
    readWanted: liveDevices.readWanted,
    // A tap means what its button showed.
    async toggleVideo() {
      if (isHere.current) await liveDevices.turnPicture(playingVideo ? undefined : facingMode);
    },
    async toggleAudio() {
      if (isHere.current) await liveDevices.turnSound(!playingAudio);
    },
    async switchCamera() {
      if (isHere.current && playingVideo) await liveDevices.turnPicture(opposite[facingMode]);
    },
  };
}

/*
 * Ties the shared devices of liveDevices to one screen and to one stay in a channel.
 * prepareChannel opens the devices; createChannel joins and then hands the client over, after
 * which liveDevices publishes what is on now or turned on later. leaveChannel undoes both, and
 * also runs when the token expires or the stay is replaced.
 */
import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { joinLiveChannel, openVideoService, type Stay } from '~/features/live/shared/channel/liveChannelClient';
import type { FacingMode } from '~/features/live/shared/channel/VideoService';
import { liveDevices } from './liveDevices';

interface Channel {
  channelName?: string | null;
  token?: string | null;
}

const opposite = { user: 'environment', environment: 'user' } as const;

/**
 * Opens the artist's camera and microphone, and broadcasts them. Leaving the screen releases the devices and ends the broadcast;
 * calls that come later, or were still running, do nothing.
 */
export function useLiveBroadcasterChannel() {
  const { isActive } = useActiveScreen();
  // Refs, not state: a callback from an earlier render must see at once that the screen was left
  // or a stay has begun.
  const isHere = useRef(false);
  const stay = useRef<Stay>(null);
  const { playingVideo, playingAudio, facingMode } = useReactiveVar(liveDevices.state);
  const [tokenExpired, setTokenExpired] = useState(false);
  const [isReconnecting, setIsReconnecting] = useState(false);

  async function prepareChannel(showVideo = true, playAudio = true, facing: FacingMode = 'user') {
    if (isHere.current) await liveDevices.prepare(showVideo, playAudio, facing);
  }

  async function createChannel({ channelName, token }: Channel, uid: string, onFailure?: (error: unknown) => void) {
    if (!isHere.current || stay.current) return;
    const own = joinLiveChannel(
      { role: 'host', channelName, token, uid },
      {
        onTokenExpired() {
          setTokenExpired(true);
          void leaveChannel();
        },
        onReplaced: () => void leaveChannel(),
        onReconnecting: setIsReconnecting,
        onFailure,
      },
    );
    // Stored before the join is awaited, so that leaving meanwhile finds the stay and can end it.
    stay.current = own;
    if (!(await own.joined)) return;
    const { client } = await openVideoService();
    // The stay may have ended while the service was loading.
    if (!own.isOver()) await liveDevices.sendTo(client);
  }

  async function leaveChannel() {
    const left = stay.current;
    if (!left) return;
    // Cleared before the wait, so a second call returns early and the channel is left once.
    stay.current = null;
    liveDevices.release();
    await left.leave();
  }

  const leaveScreen = useEffectEvent(() => {
    isHere.current = false;
    void leaveChannel();
    // Without a stay, leaveChannel returns before it releases anything, so devices that were only
    // prepared are closed here.
    liveDevices.release();
  });
  useEffect(() => {
    if (!isActive) return;
    // Effects of a component run in the order of their declaration. A screen that calls
    // prepareChannel in its own effect must therefore call this hook first.
    isHere.current = true;
    return () => leaveScreen();
  }, [isActive]);

  return {
    facingMode,
    playingVideo,
    playingAudio,
    tokenExpired,
    isReconnecting,
    prepareChannel,
    createChannel,
    leaveChannel,
    removeMediaTrack: liveDevices.release,
    readWanted: liveDevices.readWanted,
    // What the button showed counts, even if the device has changed meanwhile.
    async toggleVideo() {
      if (isHere.current) await liveDevices.setVideo(playingVideo ? undefined : facingMode);
    },
    async toggleAudio() {
      if (isHere.current) await liveDevices.setAudio(!playingAudio);
    },
    async switchCamera() {
      if (isHere.current && playingVideo) await liveDevices.setVideo(opposite[facingMode]);
    },
  };
}

/*
 * Opens the artist's microphone and camera, shows the preview and sends both once the channel is
 * joined. `prepareChannel` opens the devices, and `createChannel` joins and publishes what is on;
 * the toggles and the camera switch work before and after that. The open tracks lie in
 * `liveChannelClient`, outside React, while the state holds what the buttons show. Since the
 * artist may leave during a wait, the code compares `turn` or the current track again afterwards,
 * and closes or ignores what came too late.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useOnScreen } from '~/core/router/useOnScreen';
import { enterChannel, liveChannelClient, liveVideoContainerId, openVideoService, type Stay } from './liveChannelClient';
import type { FacingMode, LocalTrack, MediaType } from './VideoService';

interface Channel {
  channelName?: string | null;
  token?: string | null;
}

const opposite = { user: 'environment', environment: 'user' } as const;

/** The artist's camera and microphone, and sending them. Whoever leaves the screen gives the devices back and ends sending. */
export function useLiveBroadcasterChannel() {
  const { onScreen, isOnScreen } = useOnScreen();
  const stay = useRef<Stay>(null);
  // A ref, because `publish` must read the present value after a wait, not that of an old render.
  const isPublished = useRef(false);
  /** Counts how often the devices were asked for and given back: what is granted late is for nobody. */
  const turn = useRef(0);
  const [playingVideo, setPlayingVideo] = useState(false);
  const [playingAudio, setPlayingAudio] = useState(false);
  const [facingMode, setFacingMode] = useState<FacingMode>('user');
  const [tokenExpired, setTokenExpired] = useState(false);

  function removeMediaTrack() {
    // Also disowns requests that are still waiting for the user's permission.
    turn.current += 1;
    for (const name of ['audioTrack', 'videoTrack'] as const) {
      liveChannelClient[name]?.stop();
      liveChannelClient[name]?.close();
      delete liveChannelClient[name];
    }
  }

  /** Gives nothing when the device isn't wanted any more. */
  async function openDevice(mediaType: MediaType, facing: FacingMode = facingMode): Promise<LocalTrack | undefined> {
    const asked = turn.current;
    const isWanted = () => asked === turn.current && isOnScreen();
    try {
      const { service } = await openVideoService();
      if (!isWanted()) return undefined;
      const track = await (mediaType === 'audio'
        ? service.createMicrophoneAudioTrack()
        : service.createCameraVideoTrack({ facingMode: facing }));
      if (isWanted()) return (liveChannelClient[`${mediaType}Track`] = track);
      track.close();
    } catch (error) {
      // A refusal that comes after leaving concerns nobody and is dropped.
      if (isWanted()) throw error;
    }
    return undefined;
  }

  const showPreview = (camera: LocalTrack, facing: FacingMode = facingMode) =>
    camera.play(liveVideoContainerId, { mirror: facing === 'user' });

  async function publish(track: LocalTrack) {
    // Before joining nothing is sent; `createChannel` sends what is on when it gets in.
    if (!isPublished.current || !track.enabled) return;
    const { client } = await openVideoService();
    await client.publish(track);
  }

  async function prepareChannel(showVideo = true, playAudio = true, facing: FacingMode = 'user') {
    removeMediaTrack();
    setFacingMode(facing);
    try {
      const microphone = await openDevice('audio');
      const camera = microphone && (await openDevice('video', facing));
      if (!camera) return;
      await camera.setEnabled(showVideo);
      await microphone.setEnabled(playAudio);
      // During the two waits above, the screen may have been left or the devices prepared again,
      // and this camera is closed then.
      if (liveChannelClient.videoTrack !== camera) return;
      if (showVideo) showPreview(camera, facing);
      setPlayingVideo(showVideo);
      setPlayingAudio(playAudio);
    } catch (error) {
      // The microphone may be open already when the camera is refused.
      removeMediaTrack();
      throw error;
    }
  }

  async function createChannel({ channelName, token }: Channel, uid: string) {
    const own = enterChannel(
      { role: 'host', channelName, token, uid },
      {
        onTokenExpired() {
          setTokenExpired(true);
          void leaveChannel();
        },
      },
    );
    stay.current = own;
    try {
      if (!(await own.joined)) return;
      isPublished.current = true;
      for (const track of [liveChannelClient.audioTrack, liveChannelClient.videoTrack]) if (track) await publish(track);
    } catch (error) {
      // Leaving breaks off the join or the sending, and such an error is no failure.
      if (own.isOver()) return;
      throw error;
    }
  }

  async function leaveChannel() {
    const left = stay.current;
    if (!left) return;
    // Cleared before the wait, so a second call finds nothing to leave.
    stay.current = null;
    isPublished.current = false;
    removeMediaTrack();
    setPlayingVideo(false);
    setPlayingAudio(false);
    await left.leave();
  }

  /** Turns a device on that is off, or was refused before. */
  async function turnOn(mediaType: MediaType) {
    const known = liveChannelClient[`${mediaType}Track`];
    const track = known ?? (await openDevice(mediaType));
    await known?.setEnabled(true);
    // The track may have been closed or replaced during the waits; the result false keeps the
    // button off.
    if (!track || liveChannelClient[`${mediaType}Track`] !== track) return false;
    if (mediaType === 'video') showPreview(track);
    await publish(track);
    return true;
  }

  async function turnOff(mediaType: MediaType) {
    const track = liveChannelClient[`${mediaType}Track`];
    track?.stop();
    await track?.setEnabled(false);
  }

  async function exchangeCamera() {
    const { videoTrack } = liveChannelClient;
    if (!videoTrack) return;
    const { client } = await openVideoService();
    if (isPublished.current) await client.unpublish(videoTrack);
    // Phones give one camera at a time.
    videoTrack.close();
    delete liveChannelClient.videoTrack;

    async function use(facing: FacingMode) {
      const camera = await openDevice('video', facing);
      if (!camera) return;
      showPreview(camera, facing);
      setFacingMode(facing);
      await publish(camera);
    }
    try {
      await use(opposite[facingMode]);
    } catch (error) {
      // `facingMode` still has the value from before the switch, so this opens the first camera
      // again. If that fails too, the video counts as off; the caller gets the first error either
      // way.
      await use(facingMode).catch(() => setPlayingVideo(false));
      throw error;
    }
  }

  const [change] = useOneAtATime((act: () => Promise<unknown>) => act());

  const leaveScreen = useEffectEvent(() => {
    void leaveChannel();
    // `leaveChannel` returns early when nothing was joined, and a mere preview has open devices as
    // well.
    removeMediaTrack();
  });
  useEffect(() => (onScreen ? () => leaveScreen() : undefined), [onScreen]);

  return {
    facingMode,
    playingVideo,
    playingAudio,
    tokenExpired,
    prepareChannel,
    createChannel,
    leaveChannel,
    removeMediaTrack,
    toggleVideo: () =>
      change(async () => {
        if (playingVideo) await turnOff('video');
        // `playingVideo` keeps its value from the render through the waits: if it was true, this
        // sets false without calling `turnOn`; if it was false, the result of `turnOn` decides.
        setPlayingVideo(!playingVideo && (await turnOn('video')));
      }),
    toggleAudio: () =>
      change(async () => {
        if (playingAudio) await turnOff('audio');
        setPlayingAudio(!playingAudio && (await turnOn('audio')));
      }),
    switchCamera: () => change(exchangeCamera),
  };
}

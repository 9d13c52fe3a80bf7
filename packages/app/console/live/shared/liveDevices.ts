import { makeVar } from '@apollo/client';
import { liveChannelClient, liveVideoContainerId, openVideoService } from '~/features/live/shared/channel/liveChannelClient';
import type { FacingMode, LocalTrack, VideoClient } from '~/features/live/shared/channel/VideoService';

type Kind = keyof typeof liveChannelClient;

/** The open devices. Once the artist has joined a channel, they are broadcast. */
const state = makeVar({ playingAudio: false, playingVideo: false, facingMode: 'user' as FacingMode });
const change = (changes: Partial<ReturnType<typeof state>>) => state({ ...state(), ...changes });

/** The devices that are turned on, some of which the browser may still be opening. */
const wanted: { audioTrack?: 'microphone'; videoTrack?: FacingMode } = {};

/** The channel that the open devices send to. */
let channel: VideoClient | undefined;
const published = new WeakSet<LocalTrack>();

let lastTask: Promise<unknown> = Promise.resolve();

/** Queues a task behind the others: phones open one camera at a time, and the service accepts one video track. */
function enqueue(task: () => Promise<unknown>) {
  const done = lastTask.then(task);
  lastTask = done.catch(() => undefined);
  return done;
}

/** Sets the wanted device, and closes the previous one at once, even while tasks are queued. */
function setWanted<Name extends Kind>(kind: Name, device?: (typeof wanted)[Name]) {
  if (device === wanted[kind]) return;
  wanted[kind] = device;
  if (!device) change(kind === 'audioTrack' ? { playingAudio: false } : { playingVideo: false });

  const [track, client] = [liveChannelClient[kind], channel];
  if (!track) return;
  delete liveChannelClient[kind];
  track.stop();
  track.close();
  // Errors are ignored, since a closed device sends nothing anyway.
  if (client && published.has(track)) void enqueue(() => client.unpublish(track)).catch(() => undefined);
}

async function open(device: 'microphone' | FacingMode) {
  const { service } = await openVideoService();
  if (device !== 'microphone') return service.createCameraVideoTrack({ facingMode: device });
  // With noise suppression, browsers fade the music between the words.
  return service.createMicrophoneAudioTrack({ ANS: false });
}

async function publish(track: LocalTrack | undefined) {
  if (!track || !channel || published.has(track)) return;
  published.add(track);
  await channel.publish(track);
}

/** Opens and publishes the device that is wanted when the task's turn comes. */
async function applyWanted(kind: Kind) {
  const device = wanted[kind];
  if (!device) return;
  try {
    if (!liveChannelClient[kind]) {
      const track = await open(device);
      if (device !== wanted[kind]) return track.close();
      liveChannelClient[kind] = track;
      track.on('track-ended', () => track === liveChannelClient[kind] && setWanted(kind));
      if (device !== 'microphone') track.play(liveVideoContainerId, { mirror: device === 'user' });
      change(device === 'microphone' ? { playingAudio: true } : { playingVideo: true, facingMode: device });
    }
    await publish(liveChannelClient[kind]);
  } catch (error) {
    if (device !== wanted[kind]) return;
    // The button must not say "on", since fans get nothing from this device. The next tap tries again.
    setWanted(kind);
    throw error;
  }
}

const applyBoth = () =>
  enqueue(async () => {
    await applyWanted('audioTrack');
    await applyWanted('videoTrack');
  });

function close() {
  setWanted('audioTrack');
  setWanted('videoTrack');
}

/** The artist's microphone and camera, shared by the live screens. */
export const liveDevices = {
  state,

  /** Includes devices that are still being opened. */
  readWanted: () => ({
    showVideo: !!wanted.videoTrack,
    playAudio: !!wanted.audioTrack,
    facingMode: wanted.videoTrack ?? state().facingMode,
  }),

  /** Opens the devices that a screen begins with. If one is refused, both are closed. Devices that were turned on before stay on. */
  async prepare(showVideo: boolean, playAudio: boolean, facingMode: FacingMode) {
    change({ facingMode });
    if (playAudio) setWanted('audioTrack', 'microphone');
    if (showVideo) setWanted('videoTrack', facingMode);
    try {
      await applyBoth();
    } catch (error) {
      close();
      throw error;
    }
  },

  async setAudio(isOn: boolean) {
    setWanted('audioTrack', isOn ? 'microphone' : undefined);
    if (isOn) await enqueue(() => applyWanted('audioTrack'));
  },

  /** Turns the video on with this camera, or off. */
  async setVideo(camera: FacingMode | undefined) {
    setWanted('videoTrack', camera);
    if (camera) await enqueue(() => applyWanted('videoTrack'));
  },

  /** Publishes the open devices to the client's channel, and also those that are turned on later. */
  async sendTo(client: VideoClient) {
    channel = client;
    // If one can't be published, the other still is.
    await Promise.all([enqueue(() => applyWanted('audioTrack')), enqueue(() => applyWanted('videoTrack'))]);
  },

  /** Releases both devices. One that the browser is still opening is closed as soon as it comes. */
  release() {
    channel = undefined;
    close();
  },
};

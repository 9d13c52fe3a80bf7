import { makeVar } from '@apollo/client';
import { liveChannelClient, liveVideoContainerId, openVideoService } from '~/features/live/shared/channel/liveChannelClient';
import type { FacingMode, LocalTrack, VideoClient } from '~/features/live/shared/channel/VideoService';

type Kind = keyof typeof liveChannelClient;

/** The open devices; once the artist is in a channel, they are on air. */
const state = makeVar({ playingAudio: false, playingVideo: false, facingMode: 'user' as FacingMode });
const change = (changes: Partial<ReturnType<typeof state>>) => state({ ...state(), ...changes });

/** What was tapped last. A browser may take its time before it gives a device. */
const wanted: { audioTrack?: 'microphone'; videoTrack?: FacingMode } = {};

/** The channel that the open devices send to. */
let channel: VideoClient | undefined;
const sent = new WeakSet<LocalTrack>();

let lastAct: Promise<unknown> = Promise.resolve();

/** One act after the other: phones open one camera at a time, and the service takes one picture. */
function inTurn(act: () => Promise<unknown>) {
  const done = lastAct.then(act);
  lastAct = done.catch(() => undefined);
  return done;
}

/** Closes what isn't wanted at once, whatever is under way. */
function choose<Name extends Kind>(kind: Name, device?: (typeof wanted)[Name]) {
  if (device === wanted[kind]) return;
  wanted[kind] = device;
  if (!device) change(kind === 'audioTrack' ? { playingAudio: false } : { playingVideo: false });

  const [track, client] = [liveChannelClient[kind], channel];
  if (!track) return;
  delete liveChannelClient[kind];
  track.stop();
  track.close();
  // Nothing comes from a closed device, whether the service hears of it or not.
  if (client && sent.has(track)) void inTurn(() => client.unpublish(track)).catch(() => undefined);
}

async function open(device: 'microphone' | FacingMode) {
  const { service } = await openVideoService();
  return device === 'microphone' ? service.createMicrophoneAudioTrack() : service.createCameraVideoTrack({ facingMode: device });
}

async function send(track: LocalTrack | undefined) {
  if (!track || !channel || sent.has(track)) return;
  sent.add(track);
  await channel.publish(track);
}

/** Opens and sends what is wanted by the time when its turn comes. */
async function settle(kind: Kind) {
  const device = wanted[kind];
  if (!device) return;
  try {
    if (!liveChannelClient[kind]) {
      const track = await open(device);
      if (device !== wanted[kind]) return track.close();
      liveChannelClient[kind] = track;
      track.on('track-ended', () => track === liveChannelClient[kind] && choose(kind));
      if (device !== 'microphone') track.play(liveVideoContainerId, { mirror: device === 'user' });
      change(device === 'microphone' ? { playingAudio: true } : { playingVideo: true, facingMode: device });
    }
    await send(liveChannelClient[kind]);
  } catch (error) {
    if (device !== wanted[kind]) return;
    // A button that says "on" would promise what no fan gets. The next tap tries again.
    choose(kind);
    throw error;
  }
}

const settleBoth = () =>
  inTurn(async () => {
    await settle('audioTrack');
    await settle('videoTrack');
  });

function close() {
  choose('audioTrack');
  choose('videoTrack');
}

/** The artist's microphone and camera. They have this one owner, whichever screen is open. */
export const liveDevices = {
  state,

  /** Counts what is still opening. */
  readWanted: () => ({
    showVideo: !!wanted.videoTrack,
    playAudio: !!wanted.audioTrack,
    facingMode: wanted.videoTrack ?? state().facingMode,
  }),

  /** Opens what a screen begins with: both, or neither when one is refused. What was tapped before stays on. */
  async prepare(showVideo: boolean, playAudio: boolean, facingMode: FacingMode) {
    change({ facingMode });
    if (playAudio) choose('audioTrack', 'microphone');
    if (showVideo) choose('videoTrack', facingMode);
    try {
      await settleBoth();
    } catch (error) {
      close();
      throw error;
    }
  },

  async turnSound(isOn: boolean) {
    choose('audioTrack', isOn ? 'microphone' : undefined);
    if (isOn) await inTurn(() => settle('audioTrack'));
  },

  /** Turns the picture on with this camera, or off. */
  async turnPicture(camera: FacingMode | undefined) {
    choose('videoTrack', camera);
    if (camera) await inTurn(() => settle('videoTrack'));
  },

  /** Sends what is open to the channel that `client` is in, and whatever is turned on later. */
  async sendTo(client: VideoClient) {
    channel = client;
    // One that can't be sent doesn't keep back the other.
    await Promise.all([inTurn(() => settle('audioTrack')), inTurn(() => settle('videoTrack'))]);
  },

  /** Turns their lights off. What a browser still gives is closed at once. */
  giveBack() {
    channel = undefined;
    close();
  },
};

import { makeVar } from '@apollo/client';
import { liveChannelClient, liveVideoContainerId, openVideoService } from '~/features/live/shared/channel/liveChannelClient';
import type { FacingMode, VideoClient } from '~/features/live/shared/channel/VideoService';

/** Phones open only one camera at a time. */
type Device = 'microphone' | FacingMode;

/** The open devices; once the artist is in a channel, they are on air. */
const state = makeVar({ playingAudio: false, playingVideo: false, facingMode: 'user' as FacingMode });
const change = (changes: Partial<ReturnType<typeof state>>) => state({ ...state(), ...changes });

/** In milliseconds. A device that ends sooner may do so each time, and would be opened again for ever. */
const shortestUse = 5000;

/** The channel that the open devices send to. */
let channel: VideoClient | undefined;
let lastCall: Promise<unknown> = Promise.resolve();

/** One call after the other: what is turned off while it is being sent can only be taken back afterwards. */
function callChannel(call: (client: VideoClient) => Promise<void>) {
  const client = channel;
  const called = client ? lastCall.then(() => call(client)) : Promise.resolve();
  lastCall = called.catch(() => undefined);
  return called;
}

async function open(device: Device) {
  const { service } = await openVideoService();
  return device === 'microphone' ? service.createMicrophoneAudioTrack() : service.createCameraVideoTrack({ facingMode: device });
}

/**
 * Sound or picture. A browser may take its time before it gives a device, and meanwhile the artist taps other buttons or
 * leaves. So `choose` only notes what is wanted and closes what isn't; `settle` then asks for one device after the other
 * until the open one is the wanted one.
 */
function createInput<Kind extends Device>(name: keyof typeof liveChannelClient, show: (device: Kind | undefined) => void) {
  let wanted: Kind | undefined;
  /** Open, or closed just now in favour of the other camera. */
  let present: Kind | undefined;
  let isOpening = false;
  let sent: unknown;

  function tell(device: Kind | undefined) {
    present = device;
    show(device);
  }

  function close() {
    const track = liveChannelClient[name];
    if (!track) return;
    delete liveChannelClient[name];
    track.stop();
    track.close();
    // Nothing comes from a closed device, whether the service hears of it or not.
    if (sent === track) void callChannel((client) => client.unpublish(track)).catch(() => undefined);
  }

  function choose(device: Kind | undefined) {
    if (device === wanted) return;
    wanted = device;
    close();
    if (!device) tell(undefined);
  }

  async function send() {
    const track = liveChannelClient[name];
    if (!track || !channel || sent === track) return;
    sent = track;
    try {
      await callChannel((client) => client.publish(track));
    } catch (error) {
      if (track !== liveChannelClient[name]) return;
      // A button that says "on" would promise what no fan gets. The next tap tries again.
      choose(undefined);
      throw error;
    }
  }

  /** Whoever asked first hears of a failure; the others have nothing to wait for. */
  async function settle() {
    if (isOpening) return;
    let failure: unknown;
    isOpening = true;
    try {
      while (wanted && !liveChannelClient[name]) {
        const device = wanted;
        try {
          const track = await open(device);
          if (device !== wanted) {
            track.close();
            continue;
          }
          liveChannelClient[name] = track;
          if (device !== 'microphone') track.play(liveVideoContainerId, { mirror: device === 'user' });
          tell(device);
          const openedAt = Date.now();
          track.on('track-ended', () => track === liveChannelClient[name] && replace(Date.now() - openedAt));
        } catch (error) {
          if (device !== wanted) continue;
          failure ??= error;
          // The first camera comes back when the other one can't be had.
          choose(present === device ? undefined : present);
        }
      }
    } finally {
      isOpening = false;
    }
    await send();
    if (failure) throw failure;
  }

  /** For a device that has gone, such as a headset without power. What else the browser has takes over. */
  function replace(usedFor: number) {
    if (usedFor < shortestUse) return choose(undefined);
    close();
    // Where there is nothing else, the button says "off".
    void settle().catch(() => undefined);
  }

  return { choose, settle, send, readWanted: () => wanted };
}

const sound = createInput<'microphone'>('audioTrack', (microphone) => change({ playingAudio: !!microphone }));
const picture = createInput<FacingMode>('videoTrack', (camera) =>
  change(camera ? { playingVideo: true, facingMode: camera } : { playingVideo: false }),
);

function close() {
  sound.choose(undefined);
  picture.choose(undefined);
}

/** The artist's microphone and camera. They have this one owner, whichever screen is open. */
export const liveDevices = {
  state,

  /** Counts what is still opening. */
  readWanted: () => ({
    showVideo: picture.readWanted() !== undefined,
    playAudio: sound.readWanted() !== undefined,
    facingMode: picture.readWanted() ?? state().facingMode,
  }),

  /** Opens what a screen begins with: both, or neither when one is refused. What was tapped before stays on. */
  async prepare(showVideo: boolean, playAudio: boolean, facingMode: FacingMode) {
    change({ facingMode });
    if (playAudio) sound.choose('microphone');
    if (showVideo) picture.choose(facingMode);
    try {
      await sound.settle();
      await picture.settle();
    } catch (error) {
      close();
      throw error;
    }
  },

  turnSound(isOn: boolean) {
    sound.choose(isOn ? 'microphone' : undefined);
    return sound.settle();
  },

  /** Turns the picture on with this camera, or off. */
  turnPicture(camera: FacingMode | undefined) {
    picture.choose(camera);
    return picture.settle();
  },

  /** Sends what is open to the channel that `client` is in, and whatever is turned on later. */
  async sendTo(client: VideoClient) {
    channel = client;
    lastCall = Promise.resolve();
    await Promise.all([sound.send(), picture.send()]);
  },

  /** Turns their lights off. What a browser still gives is closed at once. */
  giveBack() {
    channel = undefined;
    close();
  },
};

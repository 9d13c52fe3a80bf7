/*
 * Runs the hooks of the fan and of the artist against a fake video service, and checks the state
 * they return and the calls they make. The fake writes calls as text into `service.log`, looks the
 * same text up in `service.answers` for a result, and keeps the event handlers in `service.tell`,
 * through which a test plays the service's part. The hooks share one connection that outlives a
 * test, so tests that got into the channel leave it or unmount at their end.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { useLiveBroadcasterChannel } from './useLiveBroadcasterChannel';
import { useLiveViewerChannel } from './useLiveViewerChannel';
import type { LocalTrack, RemoteTrack, VideoService } from './VideoService';

/** The service's side: what was asked of it, in order, and what it answers. */
const service = vi.hoisted(() => ({
  log: [] as string[],
  answers: new Map<string, Promise<unknown>>(),
  tell: {} as Record<string, (...given: unknown[]) => void>,
}));

// `vi.mock` is hoisted above the imports, which is why `service` has to come from `vi.hoisted`: an
// ordinary constant would not exist yet.
vi.mock('./loadVideoService', () => {
  // The logged text is also the key of the prepared answer: after `answers.set('ask user', …)` the
  // next `ask user` gets that promise, and a call without an entry succeeds at once.
  const note = (text: string) => {
    service.log.push(text);
    return service.answers.get(text) ?? Promise.resolve();
  };
  function createTrack(name: string): LocalTrack & { name: string } {
    return {
      name,
      enabled: true,
      play: (_, options) => void note(`${name} plays${options?.mirror ? ' mirrored' : ''}`),
      stop: () => {},
      close: () => void note(`${name} closes`),
      // Changes the flag but isn't logged, like `stop`, so a device that is off shows in the
      // expected logs only by calls that are missing.
      async setEnabled(enabled) {
        Object.assign(this, { enabled });
      },
    };
  }
  const nameOf = (track: LocalTrack) => (track as ReturnType<typeof createTrack>).name;
  const fake: VideoService = {
    createClient: () => ({
      // The calls written with `void` drop the prepared answer, so only `join` and the two `ask`
      // calls can be held back or refused.
      setClientRole: async (role) => void note(role),
      join: (_, channelName, token, uid) => note(`join ${channelName} ${token} ${uid}`),
      leave: async () => void note('leave'),
      publish: async (track) => void note(`publish ${nameOf(track)}`),
      unpublish: async (track) => void note(`unpublish ${nameOf(track)}`),
      subscribe: async (_, mediaType) => void note(`subscribe ${mediaType}`),
      unsubscribe: async () => {},
      on: (event: string, handler: never) => void (service.tell[event] = handler),
    }),
    setLogLevel() {},
    enableLogUpload() {},
    createMicrophoneAudioTrack: () => note('ask microphone').then(() => createTrack('microphone')),
    createCameraVideoTrack: ({ facingMode }) => note(`ask ${facingMode}`).then(() => createTrack(facingMode)),
  };
  return { loadVideoService: async () => fake };
});

// `tell` isn't cleared, because the client registers its handlers once for the whole file, and a
// later test would have none to call.
beforeEach(() => {
  service.log.length = 0;
  service.answers.clear();
});

const stream = { channelName: 'c', token: 't' };
const failure = (code: string) => Object.assign(new Error(code), { code });

/** An answer that comes when the test says so. */
function later(to: string) {
  let answer = (_: unknown) => {};
  let refuse = (_: Error) => {};
  // The executor's two arguments are the promise's resolve and reject functions, kept here so that
  // the test can call them later.
  service.answers.set(to, new Promise((...given) => ([answer, refuse] = given)));
  return { answer: () => act(async () => answer(undefined)), refuse: (code: string) => act(async () => refuse(failure(code))) };
}

const createSound = (): RemoteTrack => ({
  isPlaying: false,
  play() {
    Object.assign(this, { isPlaying: true });
  },
  stop() {
    Object.assign(this, { isPlaying: false });
  },
});

type Viewer = ReturnType<typeof useLiveViewerChannel>;
const sound = createSound();
const picture = createSound();
const artist = { audioTrack: sound, videoTrack: picture };
const join = ({ joinChannel }: Viewer) => joinChannel();
const publish = async () => {
  service.tell['user-published']?.(artist, 'video');
  service.tell['user-published']?.(artist, 'audio');
};

// Each row gives the steps, the part of the hook's state expected after them, and whether picture
// and sound are playing in the end.
test.each<[string, ((hook: Viewer) => Promise<unknown>)[], Partial<Viewer>, [picture: boolean, sound: boolean]]>([
  ['in the channel nothing plays yet', [join], { playingVideo: false, playingAudio: false }, [false, false]],
  ['picture and sound of the artist play', [join, publish], { playingVideo: true, playingAudio: true }, [true, true]],
  ['sound can be turned off', [join, publish, ({ toggleAudio }) => toggleAudio()], { playingAudio: false }, [true, false]],
  [
    'sound that the browser holds back starts with a tap',
    [join, publish, async () => (await fakeService()).onAudioAutoplayFailed?.(), ({ toggleAudio }) => toggleAudio()],
    { playingAudio: true },
    [true, true],
  ],
  [
    'a camera that goes off leaves no last picture',
    [join, publish, async () => service.tell['user-unpublished']?.(artist, 'video')],
    { playingVideo: false, playingAudio: true },
    [false, true],
  ],
  [
    'the end of the token ends both',
    [join, publish, async () => service.tell['token-privilege-did-expire']?.()],
    { playingVideo: false, tokenExpired: true },
    [false, false],
  ],
  [
    'after leaving nothing sounds, whatever is still told',
    [join, publish, ({ leaveChannel }) => leaveChannel(), publish],
    { playingVideo: false },
    [false, false],
  ],
])('for a viewer %s', async (_, acts, state, plays) => {
  // Both tracks are shared by the rows, so what the last row left playing is stopped first.
  picture.stop();
  sound.stop();
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  for (const each of acts) await act(() => each(result.current));
  expect(result.current).toMatchObject(state);
  expect([picture.isPlaying, sound.isPlaying]).toEqual(plays);
  await act(() => result.current.leaveChannel());
});

const fakeService = async () => (await import('./loadVideoService')).loadVideoService();

test('a viewer joins once, and again only after the leave before', async () => {
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  // Both calls start before either has finished, yet the log holds a single `join` for them.
  await act(() => Promise.all([result.current.joinChannel(), result.current.joinChannel()]));
  await act(async () => {
    // Isn't awaited, so that the second join starts while leaving is under way; the log must still
    // show `leave` before the next `audience`.
    void result.current.leaveChannel();
    await result.current.joinChannel();
  });
  expect(service.log).toEqual(['audience', 'join c t ann', 'leave', 'audience', 'join c t ann']);
  await act(() => result.current.leaveChannel());
});

test('a join that the viewer breaks off is no failure, one that the service refuses is', async () => {
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  const joining = later('join c t ann');
  let joined: Promise<void> | undefined;
  await act(async () => void (joined = result.current.joinChannel()));
  await act(() => result.current.leaveChannel());
  await joining.refuse('OPERATION_ABORTED');
  await expect(joined).resolves.toBeUndefined();

  const refused = Promise.reject(failure('UID_CONFLICT'));
  // The promise is rejected before anything awaits it; without this empty handler the test run
  // would report an unhandled rejection.
  refused.catch(() => {});
  service.answers.set('join c t ann', refused);
  await act(() => expect(result.current.joinChannel()).rejects.toMatchObject({ code: 'UID_CONFLICT' }));
});

type Broadcaster = ReturnType<typeof useLiveBroadcasterChannel>;
const prepare = ({ prepareChannel }: Broadcaster) => prepareChannel();
const goLive = ({ createChannel }: Broadcaster) => createChannel(stream, 'lirel');

// The last column is the complete log, joined with commas, so a call too many or in another order
// fails the row. When the camera is switched, for example, `user closes` has to stand before `ask
// environment`.
test.each<[string, ((hook: Broadcaster) => Promise<unknown>)[], Partial<Broadcaster>, string]>([
  [
    'the front camera is a mirror',
    [prepare],
    { playingVideo: true, playingAudio: true, facingMode: 'user' },
    'ask microphone, ask user, user plays mirrored',
  ],
  [
    'only what is on is sent',
    [({ prepareChannel }) => prepareChannel(false, true, 'environment'), goLive],
    { playingVideo: false, playingAudio: true, facingMode: 'environment' },
    'ask microphone, ask environment, host, join c t lirel, publish microphone',
  ],
  [
    'a camera that is turned on later is sent then',
    [({ prepareChannel }) => prepareChannel(false), goLive, ({ toggleVideo }) => toggleVideo()],
    { playingVideo: true },
    'ask microphone, ask user, host, join c t lirel, publish microphone, user plays mirrored, publish user',
  ],
  [
    'the other camera takes the place of the first',
    [prepare, goLive, ({ switchCamera }) => switchCamera()],
    { facingMode: 'environment', playingVideo: true },
    'ask microphone, ask user, user plays mirrored, host, join c t lirel, publish microphone, publish user, unpublish user, user closes, ask environment, environment plays, publish environment',
  ],
  [
    'the end of the token gives the devices back',
    [prepare, goLive, async () => service.tell['token-privilege-did-expire']?.()],
    { tokenExpired: true, playingVideo: false },
    'ask microphone, ask user, user plays mirrored, host, join c t lirel, publish microphone, publish user, microphone closes, user closes, leave',
  ],
])('for the artist %s', async (_, acts, state, log) => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  for (const each of acts) await act(() => each(result.current));
  expect(result.current).toMatchObject(state);
  expect(service.log.join(', ')).toBe(log);
  // Gives the devices back; otherwise `prepareChannel` in the next row would close them first, and
  // that would be in its log.
  unmount();
});

test('the first camera comes back when the other one is refused', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  await act(() => result.current.prepareChannel());
  const refused = Promise.reject(failure('DEVICE_NOT_FOUND'));
  refused.catch(() => {});
  // Only the back camera is refused; `ask user` has no entry and succeeds again when the hook
  // falls back to it.
  service.answers.set('ask environment', refused);
  await act(() => expect(result.current.switchCamera()).rejects.toMatchObject({ code: 'DEVICE_NOT_FOUND' }));
  expect(result.current).toMatchObject({ facingMode: 'user', playingVideo: true });
  // The first camera was closed before the switch, so it has to be asked for and shown anew.
  expect(service.log.slice(-2)).toEqual(['ask user', 'user plays mirrored']);
  unmount();
});

test('a microphone beside a refused camera is given back, and the camera button asks again', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  const camera = later('ask user');
  let preparing: Promise<void> | undefined;
  await act(async () => void (preparing = result.current.prepareChannel()));
  // Handled here already, because the refusal below comes before `expect` looks at the promise.
  preparing?.catch(() => {});
  await camera.refuse('PERMISSION_DENIED');
  await expect(preparing).rejects.toMatchObject({ code: 'PERMISSION_DENIED' });
  expect(service.log.at(-1)).toBe('microphone closes');

  // Without the old refusal the next `ask user` succeeds.
  service.answers.clear();
  await act(() => result.current.toggleVideo());
  expect(result.current).toMatchObject({ playingVideo: true, playingAudio: false });
  unmount();
});

test('a camera that is granted after the artist has left is closed at once', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  const camera = later('ask user');
  await act(async () => void result.current.prepareChannel());
  // Unmounting closes the microphone and raises the hook's counter from 1 to 2; the camera was
  // asked for at 1, so it is closed as soon as it comes.
  unmount();
  await camera.answer();
  expect(service.log).toEqual(['ask microphone', 'ask user', 'microphone closes', 'user closes']);
});

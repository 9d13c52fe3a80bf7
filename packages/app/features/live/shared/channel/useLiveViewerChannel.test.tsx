/*
 * Checks what a fan sees and hears as the artist, other users, the browser and the connection
 * change. A row performs its steps on the hook, with events sent through `service.handlers`, and
 * then compares the hook's state and two simple tracks with what is expected. The further tests
 * cover the order of joining and leaving, and which failures reach the caller. The connection and
 * the fake service live on between the tests, so each test leaves the channel before it ends.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { later, loadVideoService, service, stream } from './testing';
import { useLiveViewerChannel } from './useLiveViewerChannel';

vi.mock('./loadVideoService', () => import('./testing'));

// The handlers stay, since the client registers them only when the connection is first opened.
beforeEach(() => {
  service.log.length = 0;
  service.answers.clear();
});

/** As in the SDK, `play` does nothing after something else has paused the sound, until it is stopped. */
const createSound = () => ({
  isPlaying: false,
  isPaused: false,
  play() {
    this.isPlaying = !this.isPaused;
  },
  stop() {
    this.isPlaying = false;
    this.isPaused = false;
  },
});

type Viewer = ReturnType<typeof useLiveViewerChannel>;
const sound = createSound();
const picture = createSound();
const artist = { uid: 'lirel', audioTrack: sound, videoTrack: picture };
/**
 * Shares the artist's tracks, so playing them for the wrong user would show in `sound` and
 * `picture`.
 */
const stranger = { ...artist, uid: 'bob' };
const join = ({ joinChannel }: Viewer) => joinChannel();
const publish = async () => {
  service.handlers['user-published']?.(artist, 'video');
  service.handlers['user-published']?.(artist, 'audio');
};
const block = async () => (await loadVideoService()).onAudioAutoplayFailed?.();
/**
 * The click starts at the body and bubbles up to the document, away from the sound button.
 */
const tap = async () => document.body.click();

// The third column names only the state that matters for the row, the fourth what the tracks
// really do. In the row with the phone call `isPaused` is true, so the sound plays again only
// after `stop` and then `play`.
test.each<[string, ((hook: Viewer) => Promise<unknown>)[], Partial<Viewer>, [picture: boolean, sound: boolean]]>([
  ['in the channel nothing plays yet', [join], { playingVideo: false, playingAudio: false }, [false, false]],
  ['picture and sound of the artist play', [join, publish], { playingVideo: true, playingAudio: true }, [true, true]],
  [
    'another fan who sends is neither seen nor heard',
    [
      join,
      async () => service.handlers['user-published']?.(stranger, 'video'),
      async () => service.handlers['user-published']?.(stranger, 'audio'),
    ],
    { playingVideo: false, playingAudio: false },
    [false, false],
  ],
  [
    'another fan who stops sending takes nothing away',
    [join, publish, async () => service.handlers['user-unpublished']?.(stranger, 'video')],
    { playingVideo: true },
    [true, true],
  ],
  ['sound can be turned off', [join, publish, ({ toggleAudio }) => toggleAudio()], { playingAudio: false }, [true, false]],
  [
    'sound that the browser holds back starts with a tap',
    [join, publish, block, ({ toggleAudio }) => toggleAudio()],
    { playingAudio: true },
    [true, true],
  ],
  ['blocked sound starts with a tap on anything', [join, publish, block, tap], { playingAudio: true }, [true, true]],
  [
    'blocked sound that was turned on and off stays off, whatever is tapped',
    [join, publish, block, ({ toggleAudio }) => toggleAudio(), ({ toggleAudio }) => toggleAudio(), tap],
    { playingAudio: false },
    [true, false],
  ],
  [
    'sound that was turned off stays off when the artist turns the microphone off and on',
    [
      join,
      publish,
      ({ toggleAudio: tap }) => tap(),
      async () => service.handlers['user-unpublished']?.(artist, 'audio'),
      async () => service.handlers['user-published']?.(artist, 'audio'),
    ],
    { playingAudio: false },
    [true, false],
  ],
  [
    'sound that was turned off comes back with a tap, also from a stream that another device had taken over',
    [
      join,
      publish,
      ({ toggleAudio: tap }) => tap(),
      async () => service.handlers['connection-state-change']?.('DISCONNECTED', 'CONNECTED', 'UID_BANNED'),
      ({ toggleAudio: tap }) => tap(),
      join,
      publish,
    ],
    { playingAudio: true },
    [true, true],
  ],
  [
    'sound that a phone call has paused comes back with a tap',
    [join, publish, async () => void Object.assign(sound, { isPlaying: false, isPaused: true }), ({ toggleAudio: tap }) => tap()],
    { playingAudio: true },
    [true, true],
  ],
  [
    'a camera that goes off leaves no last picture',
    [join, publish, async () => service.handlers['user-unpublished']?.(artist, 'video')],
    { playingVideo: false, playingAudio: true },
    [false, true],
  ],
  [
    'the end of the token ends both',
    [join, publish, async () => service.handlers['token-privilege-did-expire']?.()],
    { playingVideo: false, tokenExpired: true },
    [false, false],
  ],
  [
    'another device of the fan takes over both',
    [join, publish, async () => service.handlers['connection-state-change']?.('DISCONNECTED', 'CONNECTED', 'UID_BANNED')],
    { playingVideo: false, playingAudio: false },
    [false, false],
  ],
  [
    'after leaving nothing sounds, whatever is still told',
    [join, publish, ({ leaveChannel }) => leaveChannel(), publish],
    { playingVideo: false },
    [false, false],
  ],
])('for a viewer %s', async (_, acts, state, plays) => {
  // The rows share both tracks; `stop` also resets `isPaused`, which the phone call row sets.
  picture.stop();
  sound.stop();
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  // Each step gets the hook as last rendered, so a second `toggleAudio` acts on the state that the
  // first one left.
  for (const each of acts) await act(() => each(result.current));
  expect(result.current).toMatchObject(state);
  expect([picture.isPlaying, sound.isPlaying]).toEqual(plays);
  await act(() => result.current.leaveChannel());
});

test('a viewer joins once, and again only after the leave before', async () => {
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  // Two calls in the same moment, as with a double tap, must lead to one `join` in the log.
  await act(() => Promise.all([result.current.joinChannel(), result.current.joinChannel()]));
  await act(async () => {
    // Isn't awaited, so the next join has to wait for the leave by itself.
    void result.current.leaveChannel();
    await result.current.joinChannel();
  });
  expect(service.log).toEqual(['audience', 'join c t ann', 'leave', 'audience', 'join c t ann']);
  await act(() => result.current.leaveChannel());
});

test('a join that the viewer breaks off is no failure', async () => {
  const onFailure = vi.fn();
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  const joining = later('join c t ann');
  // The join is held back, so waiting for it inside `act` would never end.
  await act(async () => void result.current.joinChannel(onFailure));
  await act(() => result.current.leaveChannel());
  // The refusal comes only after leaving, when the stay is over and its errors are dropped.
  await joining.refuse('OPERATION_ABORTED');
  expect(onFailure).not.toHaveBeenCalled();
});

test('a viewer whom the service leaves without an answer is told so, unless they have left', async () => {
  // With these two faked, the 15 seconds of `joinTimeout` pass at once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const onFailure = vi.fn();
  const { result } = renderHook(() => useLiveViewerChannel(stream, 'ann'));
  for (const isPatient of [true, false]) {
    // The answer is never given, like a network that swallows the request.
    later('join c t ann');
    await act(async () => void result.current.joinChannel(onFailure));
    if (!isPatient) await act(() => result.current.leaveChannel());
    vi.advanceTimersByTime(15_000);
    // The mock counts over both rounds: the first adds the one timeout, and the second, where the
    // viewer has left before it, must add none.
    expect(onFailure.mock.calls).toEqual([[{ code: 'NETWORK_TIMEOUT' }]]);
    await act(() => result.current.leaveChannel());
  }
  vi.useRealTimers();
});

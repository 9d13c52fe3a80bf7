/*
 * Drives the hook against a fake video service and checks what that service was asked to do, and
 * in which order. The fake's calls appear in service.log; service.answers and later() let a test
 * refuse a call or hold it open while the artist does something else. The devices and their task
 * queue live in a module and outlast the hook, so the tests unmount what they render: an open
 * track or a joined channel would otherwise carry over into the next test.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { failure, later, service, stream } from '~/features/live/shared/channel/testing';
import { useLiveBroadcasterChannel } from './useLiveBroadcasterChannel';

// The replacement is the same module that service is imported from, so the hook and the assertions
// share one log.
vi.mock('~/features/live/shared/channel/loadVideoService', () => import('~/features/live/shared/channel/testing'));

beforeEach(() => {
  service.log.length = 0;
  // An answer left over from one test would otherwise meet the same call in the next.
  service.answers.clear();
});

const goOnline = () => act(async () => void window.dispatchEvent(new Event('online')));

test('an artist whose line breaks while joining is told so once, and joins with the next connection, unless they have left', async () => {
  const onFailure = vi.fn();
  const refused = Promise.reject(failure('NETWORK_ERROR'));
  // The promise is rejected before the hook awaits it. Without a handler here, the test run would
  // report an unhandled rejection.
  refused.catch(() => {});
  const joins = () => service.log.filter((call) => call.startsWith('join')).length;

  for (const isPatient of [true, false]) {
    const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
    service.answers.set('join c t lirel', refused);
    await act(() => result.current.prepareChannel(false));
    await act(async () => void result.current.createChannel(stream, 'lirel', onFailure));
    await goOnline();
    // One join from createChannel and one from the online event. The answer is still set, so both
    // are refused.
    expect(joins()).toBe(2);
    service.answers.clear();
    if (!isPatient) unmount();
    await goOnline();
    // With the answer cleared, the patient artist's third join succeeds and her microphone is
    // sent. For the one who left, the event sets off nothing: the count stays at 2 and leaving
    // remains the last call.
    expect(joins()).toBe(isPatient ? 3 : 2);
    expect(service.log.at(-1)).toBe(isPatient ? 'publish microphone' : 'leave');
    unmount();
    service.log.length = 0;
  }
  // Four joins were refused, two in each round, but only the first of a round is reported.
  expect(onFailure).toHaveBeenCalledTimes(2);
});

type Broadcaster = ReturnType<typeof useLiveBroadcasterChannel>;
const prepare = ({ prepareChannel }: Broadcaster) => prepareChannel();
const goLive = ({ createChannel }: Broadcaster) => createChannel(stream, 'lirel');
/**
 * The full way to a broadcast with both devices. The microphone precedes the camera in opening and
 * in publishing, because liveDevices queues it first.
 */
const onAir = 'ask microphone, ask user, user plays mirrored, host, join c t lirel, publish microphone, publish user';
/** As when it is unplugged. */
const lose = async (device: string) => service.handlers[`${device} track-ended`]?.();

// A row holds the acts in order, the part of the hook's state that they lead to, and the complete
// log. When the camera is switched, for example, the front one must close before the other is
// asked for.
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
    'ask microphone, host, join c t lirel, publish microphone',
  ],
  [
    'a camera that is turned on later is sent then',
    [({ prepareChannel }) => prepareChannel(false), goLive, ({ toggleVideo }) => toggleVideo()],
    { playingVideo: true },
    'ask microphone, host, join c t lirel, publish microphone, ask user, user plays mirrored, publish user',
  ],
  [
    'the other camera takes the place of the first',
    [prepare, goLive, ({ switchCamera }) => switchCamera()],
    { facingMode: 'environment', playingVideo: true },
    `${onAir}, user closes, unpublish user, ask environment, environment plays, publish environment`,
  ],
  [
    'a microphone that goes is off, and the next tap takes what else there is',
    [prepare, goLive, () => lose('microphone'), ({ toggleAudio }) => toggleAudio()],
    { playingAudio: true, playingVideo: true },
    `${onAir}, microphone closes, unpublish microphone, ask microphone, publish microphone`,
  ],
  [
    'a camera that goes is off',
    [prepare, goLive, () => lose('user')],
    { playingAudio: true, playingVideo: false },
    `${onAir}, user closes, unpublish user`,
  ],
  [
    'another device of hers takes over',
    [prepare, goLive, async () => service.handlers['connection-state-change']?.('DISCONNECTED', 'CONNECTED', 'UID_BANNED')],
    { playingAudio: false, playingVideo: false },
    `${onAir}, microphone closes, user closes, leave`,
  ],
  [
    'the end of the token gives the devices back',
    [prepare, goLive, async () => service.handlers['token-privilege-did-expire']?.()],
    { tokenExpired: true, playingVideo: false },
    `${onAir}, microphone closes, user closes, leave`,
  ],
])('for the artist %s', async (_, acts, state, log) => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  // The result is read anew for each act, since the toggles close over the state of their render:
  // a toggleVideo from before the camera opened would ask for it again instead of turning it off.
  for (const each of acts) await act(() => each(result.current));
  expect(result.current).toMatchObject(state);
  // Compared before unmounting, which adds calls of its own. The whole sequence must match, so a
  // superfluous call fails too.
  expect(service.log.join(', ')).toBe(log);
  unmount();
});

test('where the other camera is refused, the next tap turns the first one on again', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  await act(() => result.current.prepareChannel());
  const refused = Promise.reject(failure('DEVICE_NOT_FOUND'));
  refused.catch(() => {});
  service.answers.set('ask environment', refused);
  await act(() => expect(result.current.switchCamera()).rejects.toMatchObject({ code: 'DEVICE_NOT_FOUND' }));
  // The facing mode changes only once a camera has opened, so after the refusal it still names the
  // front one, and that is what the next tap asks for.
  expect(result.current).toMatchObject({ facingMode: 'user', playingVideo: false });
  await act(() => result.current.toggleVideo());
  expect(service.log.slice(-2)).toEqual(['ask user', 'user plays mirrored']);
  unmount();
});

test('a camera that is turned off while it is being sent is taken back', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  await act(() => prepare(result.current));
  const sending = later('publish user');
  // Not awaited, because the call can't finish before the camera's publishing is answered below.
  await act(async () => void goLive(result.current));
  await act(() => result.current.toggleVideo());
  // The track is closed at once, but taking it back has to queue behind the publishing that is
  // still under way.
  expect(service.log).not.toContain('unpublish user');
  await sending.answer();
  expect(service.log.at(-1)).toBe('unpublish user');
  unmount();
});

test('a microphone beside a refused camera is given back, and the camera button asks again', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  const camera = later('ask user');
  let preparing: Promise<void> | undefined;
  // The promise is kept instead of awaited: it stays pending until the camera is refused, and act
  // would wait with it.
  await act(async () => void (preparing = result.current.prepareChannel()));
  preparing?.catch(() => {});
  await camera.refuse('PERMISSION_DENIED');
  await expect(preparing).rejects.toMatchObject({ code: 'PERMISSION_DENIED' });
  // The microphone had opened without trouble, but prepare closes both devices when one fails.
  expect(service.log.at(-1)).toBe('microphone closes');

  service.answers.clear();
  await act(() => result.current.toggleVideo());
  // The tap brings back the camera alone; the microphone waits for its own button.
  expect(result.current).toMatchObject({ playingVideo: true, playingAudio: false });
  unmount();
});

const toggleVideo = ({ toggleVideo: tap }: Broadcaster) => tap();
const toggleAudio = ({ toggleAudio: tap }: Broadcaster) => tap();
const switchCamera = ({ switchCamera: tap }: Broadcaster) => tap();

// A row names the call that is held open while the artist leaves, and the acts that lead up to it.
// No act makes a call named "nothing", so in the last row the broadcast is complete before she
// leaves.
test.each<[string, string, ((hook: Broadcaster) => Promise<unknown>)[]]>([
  ['the microphone is being asked for', 'ask microphone', [prepare]],
  ['the camera is being asked for', 'ask user', [prepare]],
  ['the camera is being asked for, and its button was tapped', 'ask user', [prepare, toggleVideo, toggleVideo]],
  ['the other camera is being opened', 'ask environment', [prepare, switchCamera]],
  ['a camera is being turned on again', 'ask user again', [prepare, toggleVideo, toggleVideo]],
  ['the channel is being entered', 'join c t lirel', [prepare, goLive]],
  ['the sound is about to be sent', 'publish microphone', [prepare, goLive]],
  ['the picture is about to be sent', 'publish user', [prepare, goLive]],
  ['all of it is on air', 'nothing', [prepare, goLive]],
])('leaving while %s turns all lights off, and the next broadcast begins', async (_, awaited, acts) => {
  // The held call ends both ways, since a late success must be undone and a late failure must not
  // block the queue.
  for (const ends of ['answer', 'refuse'] as const) {
    const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
    // "ask user again" splits into "ask user" and an empty string, while a name without the suffix
    // leaves isLater undefined. The comparison below must therefore be with undefined, as an empty
    // string is falsy too.
    const [call, isLater] = awaited.split(' again');
    // The first request has to pass before the hold is set, so that the one held is the request
    // after the camera was turned off.
    if (isLater !== undefined) await act(() => prepare(result.current));
    const step = later(call ?? '');
    for (const each of acts) await act(async () => void each(result.current).catch(() => {}));
    // Taken before unmounting, to be called afterwards like handlers that an old screen still
    // holds.
    const { prepareChannel, createChannel, toggleVideo: tap } = result.current;
    unmount();
    await step[ends]('UNEXPECTED_ERROR');
    // What the screen had still planned comes too late.
    await act(() => Promise.all([prepareChannel(), createChannel(stream, 'lirel'), tap()]));
    expect([...service.lights]).toEqual([]);
    expect(service.isJoined).toBe(false);

    service.answers.clear();
    // A new screen shows that the shared queue still runs and that nothing of the old channel
    // stands in the way.
    const next = renderHook(() => useLiveBroadcasterChannel());
    for (const each of [prepare, goLive]) await act(() => each(next.result.current));
    expect(next.result.current).toMatchObject({ playingVideo: true, playingAudio: true });
    expect(service.log.slice(-2)).toEqual(['publish microphone', 'publish user']);
    next.unmount();
  }
});

test('a tap means what its button showed, however long the devices take', async () => {
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  const camera = later('ask user');
  await act(async () => void prepare(result.current));
  // The microphone is on already; the camera's button still says "off".
  await act(async () => {
    void toggleAudio(result.current);
    void toggleVideo(result.current);
  });
  // The camera counts as wanted although it hasn't opened. Its button showed "off", so the tap
  // asked for it to be on, which it was already going to be.
  expect(result.current.readWanted()).toEqual({ playAudio: false, showVideo: true, facingMode: 'user' });
  await camera.answer();
  expect(result.current).toMatchObject({ playingAudio: false, playingVideo: true });
  // Only one "ask user": the tap's task finds the track that the first task opened.
  expect(service.log).toEqual(['ask microphone', 'ask user', 'microphone closes', 'user plays mirrored']);
  unmount();
});

test('the next screen gets what the browser still asks for', async () => {
  const before = renderHook(() => useLiveBroadcasterChannel());
  const microphone = later('ask microphone');
  await act(async () => void prepare(before.result.current));
  // Leaving withdraws the wish for the microphone, but the browser's question stays open.
  before.unmount();
  const { result, unmount } = renderHook(() => useLiveBroadcasterChannel());
  for (const each of [prepare, goLive]) await act(async () => void each(result.current));
  await microphone.answer();
  expect(result.current).toMatchObject({ playingVideo: true, playingAudio: true });
  // The new screen wants the microphone again before the answer comes, so the pending request
  // finds its device wanted and keeps the track. Later tasks in the queue find it open and
  // published, and repeat neither step.
  expect(service.log.filter((call) => call.startsWith('ask'))).toEqual(['ask microphone', 'ask user']);
  expect(service.log.filter((call) => call.startsWith('publish'))).toEqual(['publish microphone', 'publish user']);
  unmount();
});

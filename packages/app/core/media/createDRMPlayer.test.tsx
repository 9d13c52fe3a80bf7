/*
 * Tests the encrypted player against a fake Shaka module. The tests and the fake share `library`,
 * which collects the request filters and the error listener that the player registers, and whose
 * `load` a test can replace. The cases cover which requests carry the token and how playback goes
 * on after a failure.
 */
import { expect, test, vi } from 'vitest';
import { createDRMPlayer } from './createDRMPlayer';
import { chooseSource } from './drmSources';

interface Request {
  uris: string[];
  headers: Record<string, string>;
}
type Filter = (kind: number, request: Request) => Promise<void>;

/**
 * `vi.mock` is moved above the ordinary declarations, so what its factories use has to be hoisted
 * too.
 */
const library = vi.hoisted(() => ({
  filters: [] as Filter[],
  load: async (..._source: unknown[]) => {},
  onError: (_event: Event) => {},
}));

vi.mock('../auth/getAccessToken', () => ({ requestAccessToken: async () => 'token' }));
vi.mock('shaka-player/dist/shaka-player.dash.js', () => {
  class Player {
    addEventListener(_: string, onError: typeof library.onError) {
      library.onError = onError;
    }
    configure() {}
    getNetworkingEngine = () => ({ registerRequestFilter: (filter: Filter) => library.filters.push(filter) });
    async attach() {}
    async destroy() {}
    /**
     * Looks up `library.load` at each call, so that a replacement made by a test takes effect.
     */
    load = (...source: unknown[]) => library.load(...source);
  }
  const RequestType = { SEGMENT: 1, LICENSE: 2, SERVER_CERTIFICATE: 6 };
  return { default: { Player, polyfill: { installAll() {} }, net: { NetworkingEngine: { RequestType } } } };
});

const source = { dashUri: '/film.mpd', hlsUri: '' };
const own = chooseSource(source).licences['com.widevine.alpha']?.licenseAcquisitionURL ?? '';

// The token goes only to an address equal to one of the source's own. The third address begins
// with ours, so a mere prefix check would let it through; the last is ours, but kind 1 is no
// licence request.
test.each([
  ['our licence server', 2, own, 'Bearer token'],
  ['a server that the manifest names', 2, 'https://elsewhere.example/licence', undefined],
  ['one that looks like ours', 2, `${own}/../elsewhere`, undefined],
  ['our files', 1, own, undefined],
])('%s gets the fan’s token, or does not', async (_, kind, address, sent) => {
  // Drops the filters of earlier rows. The new one arrives only after the asynchronous import,
  // hence the wait below.
  library.filters = [];
  createDRMPlayer(document.createElement('div'), source, () => {});
  await vi.waitFor(() => expect(library.filters).toHaveLength(1));
  const request: Request = { uris: [address], headers: {} };
  await library.filters[0]?.(kind, request);
  expect(request.headers.Authorization).toBe(sent);
});

test('a file that fails to load waits for the next tap', async () => {
  library.load = () => Promise.reject(new Error('500'));
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const onError = vi.fn();
  const { media } = createDRMPlayer(document.createElement('div'), source, onError);
  // The tap comes before loading has failed, so the player wants to play. The failure must cancel
  // that, or `emptied` would start the element.
  media.dispatchEvent(new Event('play'));
  await vi.waitFor(() => expect(onError).toHaveBeenCalled());
  // Unloading pauses the element without an event.
  media.dispatchEvent(new Event('emptied'));
  expect(play).not.toHaveBeenCalled();
});

test('after a failure the next tap goes on where the film stopped', async () => {
  const load = vi.fn(library.load).mockResolvedValue();
  library.load = load;
  const { media } = createDRMPlayer(document.createElement('div'), source, () => {});
  await vi.waitFor(() => expect(load).toHaveBeenCalledOnce());
  // Properties change before the event, because the player's listeners read them from the element
  // when it fires.
  const setState = (state: object, event = 'timeupdate') => {
    for (const [name, value] of Object.entries(state)) Object.defineProperty(media, name, { value, configurable: true });
    media.dispatchEvent(new Event(event));
  };
  setState({ readyState: 4, currentTime: 42 });
  // As in WebKit.
  setState({ currentTime: 0, error: {} });
  // With the error set, the time of 0 wasn't stored, so the next `play` loads from 42.
  library.onError(new Event('error'));
  media.dispatchEvent(new Event('play'));
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  expect(load).toHaveBeenLastCalledWith('/film.mpd', 42, 'application/dash+xml');

  // Its end led back to its start, which wasn't loaded any more.
  setState({ currentTime: 0, error: null }, 'seeking');
  library.onError(new Event('error'));
  media.dispatchEvent(new Event('play'));
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(3));
  // `seeking` came without an error, so 0 replaced 42 as the place to go on.
  expect(load).toHaveBeenLastCalledWith('/film.mpd', 0, 'application/dash+xml');
});

import { expect, test, vi } from 'vitest';
import { createDRMPlayer } from './createDRMPlayer';
import { chooseSource } from './drmSources';

interface Request {
  uris: string[];
  headers: Record<string, string>;
}
type Filter = (kind: number, request: Request) => Promise<void>;

const library = vi.hoisted(() => ({ filters: [] as Filter[], load: async () => {} }));

vi.mock('../auth/getAccessToken', () => ({ requestAccessToken: async () => 'token' }));
vi.mock('shaka-player/dist/shaka-player.dash.js', () => {
  class Player {
    addEventListener() {}
    configure() {}
    getNetworkingEngine = () => ({ registerRequestFilter: (filter: Filter) => library.filters.push(filter) });
    async attach() {}
    load = () => library.load();
  }
  const RequestType = { SEGMENT: 1, LICENSE: 2, SERVER_CERTIFICATE: 6 };
  return { default: { Player, polyfill: { installAll() {} }, net: { NetworkingEngine: { RequestType } } } };
});

const source = { dashUri: '/film.mpd', hlsUri: '' };
const own = chooseSource(source).licences['com.widevine.alpha']?.licenseAcquisitionURL ?? '';

test.each([
  ['our licence server', 2, own, 'Bearer token'],
  ['a server that the manifest names', 2, 'https://elsewhere.example/licence', undefined],
  ['one that looks like ours', 2, `${own}/../elsewhere`, undefined],
  ['our files', 1, own, undefined],
])('%s gets the fan’s token, or does not', async (_, kind, address, sent) => {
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
  media.dispatchEvent(new Event('play'));
  await vi.waitFor(() => expect(onError).toHaveBeenCalled());
  // Unloading pauses the element without an event.
  media.dispatchEvent(new Event('emptied'));
  expect(play).not.toHaveBeenCalled();
});

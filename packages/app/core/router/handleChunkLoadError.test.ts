// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { getPlatform } from '../device/platform';
import { errorText } from '../messages/errorText';
import { handleChunkLoadError, nameChunkLoadErrors } from './handleChunkLoadError';

// Vitest moves this call above the imports, so the handler gets the mocked platform too.
vi.mock('../device/platform', () => ({ getPlatform: vi.fn(() => 'web') }));
// One listener serves all tests. Without it the errors would keep their browser's names, and the
// handler would return false for each.
nameChunkLoadErrors();

const reload = vi.fn();
const request = vi.fn<() => Promise<Response>>();

beforeEach(() => {
  // Errors without a file name share one note, so a note left by an earlier test would forbid the
  // reload that a later one expects.
  localStorage.clear();
  reload.mockClear();
  // The reset also drops one-time answers that a test left unused; after it the host answers with
  // status 200.
  request.mockReset().mockImplementation(async () => new Response());
  vi.mocked(getPlatform).mockReturnValue('web');
  // A copy with a mocked `reload` takes the place of `location`, since jsdom can't reload a page.
  vi.stubGlobal('location', { ...window.location, reload });
  vi.stubGlobal('fetch', request);
});

/** As Vite's loader does with whatever an import throws. */
function dispatchPreloadError(payload: Error) {
  window.dispatchEvent(Object.assign(new Event('vite:preloadError'), { payload }));
  // The listener changes the payload in place, so the returned error already has its new name and
  // code.
  return payload;
}

const chromium = (file: string) =>
  new TypeError(`Failed to fetch dynamically imported module: https://fans.example/assets/${file}`);
const firefox = (file: string) => new TypeError(`error loading dynamically imported module: https://fans.example/assets/${file}`);
/**
 * No file name at the end: the handler falls back to the name of its own module.
 */
const safari = () => new TypeError('Importing a module script failed.');
const styles = () => new Error('Unable to preload CSS for https://fans.example/assets/Login-99aa88bb.css');

test('each missing file reloads the page once, and again when the user asks for it', async () => {
  // Storage isn't cleared between rounds, so each error must lead to another file name. The last
  // differs from the second by its ending alone, ".css" against ".js".
  for (const missing of [chromium('Login-1a2b3c4d.js'), firefox('Login-99aa88bb.js'), safari(), styles()]) {
    reload.mockClear();
    expect(await handleChunkLoadError(dispatchPreloadError(missing))).toBe(true);
    expect(await handleChunkLoadError(dispatchPreloadError(missing))).toBe(false);
    expect(reload).toHaveBeenCalledOnce();
    // `isAsked` passes over the note that stopped the second call.
    expect(await handleChunkLoadError(dispatchPreloadError(missing), true)).toBe(true);
    expect(reload).toHaveBeenCalledTimes(2);
  }
});

test('Safari reloads, too, where the host answers a missing file with the start page', async () => {
  const startPage = new TypeError("'text/html' is not a valid JavaScript MIME type.");
  expect(await handleChunkLoadError(dispatchPreloadError(startPage))).toBe(true);
});

test('without a network, or with a host in trouble, the page stays', async () => {
  // The server is asked before the notes are read, so even a reload that the user wants is refused
  // here.
  request.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await handleChunkLoadError(dispatchPreloadError(safari()), true)).toBe(false);
  request.mockResolvedValueOnce(new Response('', { status: 503 }));
  expect(await handleChunkLoadError(dispatchPreloadError(safari()), true)).toBe(false);
  expect(reload).not.toHaveBeenCalled();
});

test('broken code in a bundle does not reload the page', async () => {
  // The message matches none of the listener's patterns, so the error keeps its own name and isn't
  // taken for a missing file.
  expect(await handleChunkLoadError(dispatchPreloadError(new ReferenceError('Segmenter is not defined')))).toBe(false);
});

test('a phone does not reload', async () => {
  vi.mocked(getPlatform).mockReturnValue('ios');
  expect(await handleChunkLoadError(dispatchPreloadError(safari()), true)).toBe(false);
});

test('the page does not reload if that cannot be stored, or it might do so endlessly', async () => {
  // The note is written before the reload. When writing throws, the handler gives up and returns
  // false, as the next load couldn't know of this one.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('QuotaExceededError');
  });
  expect(await handleChunkLoadError(dispatchPreloadError(safari()))).toBe(false);
  expect(reload).not.toHaveBeenCalled();
});

test('a bundle that could not be fetched is shown as a network error', async () => {
  // The texts must be loaded first, as the expected message is a translated one.
  await initI18n();
  expect(errorText(dispatchPreloadError(chromium('Login-1a2b3c4d.js')))).toBe('ネットワークエラーが発生しました。');
});

// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { getPlatform } from '../device/platform';
import { handleChunkLoadError } from './handleChunkLoadError';
import { loadBundle } from './loadBundle';

vi.mock('../device/platform', () => ({ getPlatform: vi.fn(() => 'web') }));

const reload = vi.fn();

beforeEach(() => {
  localStorage.clear();
  reload.mockClear();
  vi.mocked(getPlatform).mockReturnValue('web');
  vi.stubGlobal('location', { ...window.location, reload });
});

const failToLoad = (message: string, load?: () => Promise<never>) =>
  loadBundle(load ?? (() => Promise.reject(new TypeError(message)))).then(
    () => false,
    (error) => handleChunkLoadError(error),
  );

test('each missing file reloads the page once', async () => {
  const missing = (file: string) =>
    failToLoad(`Failed to fetch dynamically imported module: https://fans.example/assets/${file}`);
  expect(await missing('Login-1a2b3c4d.js')).toBe(true);
  expect(await missing('Login-1a2b3c4d.js')).toBe(false);
  expect(await missing('Login-99aa88bb.js')).toBe(true);
  expect(reload).toHaveBeenCalledTimes(2);
});

test('a browser that does not name the file reloads as well, by the name in the import', async () => {
  const load = () => Promise.reject<never>(new TypeError('Importing a module script failed.'));
  load.toString = () => '()=>i(()=>import("./Wallet-12ab34cd.js"),[])';
  expect(await failToLoad('', load)).toBe(true);
  expect(await failToLoad('', load)).toBe(false);
});

test('broken code in a bundle does not reload the page', async () => {
  expect(await failToLoad('undefined is not a function')).toBe(false);
});

test('a phone does not reload', async () => {
  vi.mocked(getPlatform).mockReturnValue('ios');
  expect(await failToLoad('Failed to fetch dynamically imported module: /assets/Login-1a2b3c4d.js')).toBe(false);
});

test('without a memory of it the page would reload for ever', async () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('QuotaExceededError');
  });
  expect(await failToLoad('Failed to fetch dynamically imported module: /assets/Login-1a2b3c4d.js')).toBe(false);
  expect(reload).not.toHaveBeenCalled();
});

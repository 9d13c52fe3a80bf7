// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { getPlatform } from '../device/platform';
import { handleChunkLoadError } from './handleChunkLoadError';
import { MissingBundle } from './MissingBundle';

vi.mock('../device/platform', () => ({ getPlatform: vi.fn(() => 'web') }));

const reload = vi.fn();

beforeEach(() => {
  localStorage.clear();
  reload.mockClear();
  vi.mocked(getPlatform).mockReturnValue('web');
  vi.stubGlobal('location', { ...window.location, reload });
});

const failToLoad = (file: string) => handleChunkLoadError(new MissingBundle(`assets/${file}`));

test('each missing file reloads the page once', async () => {
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(true);
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(false);
  expect(await failToLoad('Login-99aa88bb.js')).toBe(true);
  expect(await failToLoad('Login-99aa88bb.css')).toBe(true);
  expect(reload).toHaveBeenCalledTimes(3);
});

test('a page whose release came back for a while reloads when that is gone again', async () => {
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(true);
  vi.spyOn(performance, 'now').mockReturnValueOnce(3_600_000);
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(true);
});

test('broken code in a bundle does not reload the page', async () => {
  expect(await handleChunkLoadError(new TypeError('undefined is not a function'))).toBe(false);
});

test('a phone does not reload', async () => {
  vi.mocked(getPlatform).mockReturnValue('ios');
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(false);
});

test('without a memory of it the page would reload for ever', async () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('QuotaExceededError');
  });
  expect(await failToLoad('Login-1a2b3c4d.js')).toBe(false);
  expect(reload).not.toHaveBeenCalled();
});

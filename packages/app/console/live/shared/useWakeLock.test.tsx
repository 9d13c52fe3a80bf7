/*
 * Runs useWakeLock against a fake navigator that refuses the lock until isAllowed is set. The set
 * holds the locks not yet released, so its size tells how many are held at a time.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useWakeLock } from './useWakeLock';

afterEach(() => vi.unstubAllGlobals());

test('the screen stays on after the first tap, again after the page was hidden, and not after the stream', async () => {
  const locks = new Set<{ release: () => Promise<void> }>();
  let isAllowed = false;
  async function request() {
    if (!isAllowed) throw new DOMException('', 'NotAllowedError');
    const lock = Object.assign(new EventTarget(), {
      async release() {
        locks.delete(lock);
        lock.dispatchEvent(new Event('release'));
      },
    });
    locks.add(lock);
    return lock;
  }
  vi.stubGlobal('navigator', { wakeLock: { request } });
  const { unmount } = renderHook(() => useWakeLock());
  const fire = (event: string) => act(async () => void document.dispatchEvent(new Event(event)));
  await fire('visibilitychange');
  expect(locks.size).toBe(0);

  isAllowed = true;
  await fire('click');
  // The second tap must not request another lock while one is held.
  await fire('click');
  expect(locks.size).toBe(1);

  // Browsers release the lock themselves when the page is hidden. The release event is imitated
  // here, and the next visibilitychange has to bring a new lock.
  for (const lock of locks) await lock.release();
  await fire('visibilitychange');
  expect(locks.size).toBe(1);

  await act(async () => unmount());
  expect(locks.size).toBe(0);
});

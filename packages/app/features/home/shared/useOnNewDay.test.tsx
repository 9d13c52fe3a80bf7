/*
 * Moves a fake clock past midnight in Japan to see when `useOnNewDay` calls back.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useOnNewDay } from './useOnNewDay';

afterEach(() => vi.useRealTimers());

test('a home left open calls back on the next day in Japan, once', () => {
  // The explicit offset keeps the test independent of the machine's time zone.
  vi.useFakeTimers({ now: new Date('2024-05-01T23:30:00+09:00') });
  const onReturn = vi.fn();
  renderHook(() => useOnNewDay(onReturn));
  const returnAt = (time: string) => {
    vi.setSystemTime(new Date(time));
    document.dispatchEvent(new Event('visibilitychange'));
    return onReturn.mock.calls.length;
  };
  // Still 1 May, so no call; the first return on 2 May makes one, the second adds none.
  expect(returnAt('2024-05-01T23:59:00+09:00')).toBe(0);
  expect(returnAt('2024-05-02T00:01:00+09:00')).toBe(1);
  expect(returnAt('2024-05-02T21:00:00+09:00')).toBe(1);
});

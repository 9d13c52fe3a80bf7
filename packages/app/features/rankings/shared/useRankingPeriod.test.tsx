/*
 * Checks that the month's dates follow the calendar in Japan, wherever the device is.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useRankingPeriod } from './useRankingPeriod';

test.each([
  ['2024-05-31T23:59:00+09:00', 'May 1, 2024〜May 31, 2024'],
  ['2024-06-01T00:01:00+09:00', 'Jun 1, 2024〜Jun 1, 2024'],
])('at %s a fan abroad reads the month that counts in Japan', (time, period) => {
  // The clock must be set before the hook renders, as it works out the dates once. At 00:01 on
  // June 1 in Japan, New York still has May 31.
  vi.useFakeTimers({ now: new Date(time) });
  for (const zone of ['America/New_York', 'Pacific/Auckland']) {
    vi.stubEnv('TZ', zone);
    expect(renderHook(useRankingPeriod).result.current.period).toBe(period);
  }
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

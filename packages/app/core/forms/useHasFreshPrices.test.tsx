/*
 * Mounts the hook with cached data and a failure that never ends, and counts its requests during a
 * minute of fake time.
 */
import { NetworkStatus } from '@apollo/client';
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { OperationError } from '~/data/client/OperationError';
import { useHasFreshPrices } from './useHasFreshPrices';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a page that stands open asks a server in trouble a few times a minute, not each second', async () => {
  const request = vi.fn();
  renderHook(() => {
    const [error, setError] = useState(new OperationError('Unavailable'));
    // Held in state so that it stays the same function: the hook's effect depends on it, and
    // should restart here only because of the new error.
    const [refetch] = useState(() => async (): Promise<never> => {
      request();
      const next = new OperationError('Unavailable');
      setError(next);
      throw next;
    });
    return useHasFreshPrices({ data: {}, error, networkStatus: NetworkStatus.error, refetch });
  });
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  // That allows 7 to 17 requests in 60 seconds, about one every 3.5 to 8.6 seconds.
  expect(request.mock.calls.length).toBeGreaterThan(6);
  expect(request.mock.calls.length).toBeLessThan(18);
});

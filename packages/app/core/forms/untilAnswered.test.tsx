/*
 * Runs untilAnswered under fake timers against a server that answers with errors. One mock serves
 * all three phases, so its call counts add up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { OperationError } from '~/data/client/OperationError';
import { untilAnswered } from './untilAnswered';

const broken = new OperationError('', { graphQLErrors: [{ message: 'Internal server error' }] });
const minute = 60_000;

// The limit is read from performance.now(), so that clock must move with the timers.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] }));
afterEach(() => void vi.useRealTimers());

test('a look goes on while the server comes up, but not for ever, and no button waits for it', async () => {
  const ask = vi.fn<() => Promise<unknown>>().mockRejectedValue(broken);
  await untilAnswered(ask, { isLocking: true });
  expect(ask).toHaveBeenCalledTimes(1);

  ask.mockRejectedValueOnce(broken).mockResolvedValueOnce('told');
  const told = untilAnswered(ask);
  await vi.advanceTimersByTimeAsync(minute);
  await told;
  expect(ask).toHaveBeenCalledTimes(3);

  // Every ask fails again. The first failure sets the limit ten minutes ahead, which falls between
  // the checks at nine and eleven.
  void untilAnswered(ask);
  await vi.advanceTimersByTimeAsync(9 * minute);
  const tries = ask.mock.calls.length;
  await vi.advanceTimersByTimeAsync(2 * minute);
  const all = ask.mock.calls.length;
  expect(all).toBeGreaterThan(tries);
  await vi.advanceTimersByTimeAsync(20 * minute);
  expect(ask).toHaveBeenCalledTimes(all);
});

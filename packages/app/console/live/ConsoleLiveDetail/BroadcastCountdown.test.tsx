/*
 * Checks that the countdown loses one second per second and stops at zero.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BroadcastCountdown } from './BroadcastCountdown';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// 5400 less 61 is 5339 seconds: 1 hour, 28 minutes and 59 seconds.
test.each([
  [5400, 0, '01:30:00'],
  [5400, 61, '01:28:59'],
  [2, 10, '00:00:00'],
  [0, 3, '00:00:00'],
])('%i seconds left, %i later: %s', (seconds, later, shown) => {
  render(<BroadcastCountdown seconds={seconds} play />);
  act(() => void vi.advanceTimersByTime(later * 1000));
  expect(screen.getByText(shown)).toBeTruthy();
});

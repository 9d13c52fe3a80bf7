import { expect, test, vi } from 'vitest';
import { share } from './share';

const sheet = vi.hoisted(() => ({ share: vi.fn() }));
vi.mock('@capacitor/share', () => ({ Share: sheet }));

test.each([
  ['Share canceled', 'done'],
  ['Abort due to cancellation of share.', 'done'],
  ['Share API not available in this browser', 'Share API not available in this browser'],
])('%s: %s', async (message, outcome) => {
  sheet.share.mockRejectedValue(new Error(message));
  const told = await share({ url: 'https://fans.example' }).then(
    () => 'done',
    (error: Error) => error.message,
  );
  expect(told).toBe(outcome);
});

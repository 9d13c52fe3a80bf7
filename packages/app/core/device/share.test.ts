import { expect, test, vi } from 'vitest';
import { share } from './share';

const sheet = vi.hoisted(() => ({ share: vi.fn() }));
vi.mock('@capacitor/share', () => ({ Share: sheet }));

test.each([
  ['Share canceled', 'done'],
  ['Abort due to cancellation of share.', 'done'],
  ['The sheet is broken', 'The sheet is broken'],
])('%s: %s', async (message, outcome) => {
  sheet.share.mockRejectedValue(new Error(message));
  const told = await share({ url: 'https://fans.example' }).then(
    () => 'done',
    (error: Error) => error.message,
  );
  expect(told).toBe(outcome);
});

test('a browser without a share sheet copies the link', async () => {
  const writeText = vi.fn();
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  sheet.share.mockRejectedValue(Object.assign(new Error('Share API not available in this browser'), { code: 'UNAVAILABLE' }));
  await share({ url: 'https://fans.example' });
  expect(writeText).toHaveBeenCalledWith('https://fans.example');
  vi.unstubAllGlobals();
});

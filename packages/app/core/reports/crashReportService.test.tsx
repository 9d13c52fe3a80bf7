/*
 * Runs the real Sentry with a replaced `fetch`, and checks the text of the requests it would send.
 * `report` empties `sent`, captures an error and waits for the expected text. The tests share one
 * Sentry, started by the first report.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { captureError } from './captureError';

vi.mock('../config/EnvironmentConfig', () => ({
  EnvironmentConfig: { crashReportDsn: 'https://key@crashes.example/1', environment: 'production' },
}));

let sent = '';

/** Reports an error, and waits for the part of the report that names it. */
async function report(error: unknown, expected: string, componentStack?: string) {
  sent = '';
  captureError(error, 'test', componentStack);
  await vi.waitFor(() => expect(sent).toContain(expected), { timeout: 20_000 });
}

beforeAll(async () => {
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string | Uint8Array }) => {
    // Appended, because a report may be spread over several requests.
    sent += typeof body === 'string' ? body : new TextDecoder().decode(body);
    return new Response();
  });
  // Loads Sentry.
  await report(new Error('first'), 'first');
});

test('a report names the pages that the fan has seen, but nothing secret of their addresses, nor where the fan is', async () => {
  // The second call leaves the address with the secrets, so a navigation record would hold them as
  // the page it came from.
  window.history.replaceState(null, '', '/wallet?sessionId=secret#b64Params=secret');
  window.history.replaceState(null, '', '/wallet');
  await report(new Error('broken'), 'broken');
  expect(sent).toContain('"to":"/wallet"');
  expect(sent).not.toContain('secret');
  expect(sent).toContain('"infer_ip":"never"');
});

test('errors of Shaka and of media elements are reported by what they say, with the request that failed', async () => {
  // The address and status lie in an array within `data` within `data`, so they arrive only if
  // `normalizeDepth` reaches that far.
  const data = [{ code: 1001, data: ['/song.mpd', 403] }];
  await report({ message: 'Shaka Error 6007', code: 6007, data }, '"value":"Shaka Error 6007"');
  expect(sent).toContain('["/song.mpd",403]');
  // An empty message is replaced by one made from the code.
  await report({ message: '', code: 4 }, '"value":"Media error 4"');
});

test('the report of an error boundary leads to the component', () =>
  report(new Error('broken'), '"function":"Broken"', '\n    at Broken (https://fans.example/assets/a.js:1:234)'));

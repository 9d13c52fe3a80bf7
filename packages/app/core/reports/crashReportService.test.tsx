import { expect, test, vi } from 'vitest';
import { startCrashReportService } from './crashReportService';

vi.mock('../config/EnvironmentConfig', () => ({
  EnvironmentConfig: { crashReportDsn: 'https://key@crashes.example/1', environment: 'production' },
}));

test('a report names the pages that the fan has seen, but nothing secret of their addresses, nor where the fan is', async () => {
  const sent: string[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string | Uint8Array }) => {
    sent.push(typeof body === 'string' ? body : new TextDecoder().decode(body));
    return new Response();
  });
  const service = startCrashReportService({});
  window.history.replaceState(null, '', '/wallet?sessionId=secret#b64Params=secret');
  window.history.replaceState(null, '', '/wallet');
  service.capture(new Error('broken'));
  await vi.waitFor(() => expect(sent.join()).toContain('broken'));
  expect(sent.join()).toContain('"to":"/wallet"');
  expect(sent.join()).not.toContain('secret');
  expect(sent.join()).toContain('"infer_ip":"never"');
});

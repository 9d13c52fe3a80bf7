/*
 * Checks how sendToRelay handles a relay's answers and which endpoints receive the user's token.
 * The configuration, token and crash reports are mocked at module level, while each case sets its
 * own endpoint and fetch answer through one helper.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { initI18n } from '~/locales/i18n';
import { sendToRelay } from './sendToRelay';

/**
 * Vitest moves vi.mock above the imports, so the spy has to be created in vi.hoisted to exist by
 * then.
 */
const { captureError } = vi.hoisted(() => ({ captureError: vi.fn() }));
vi.mock('~/core/reports/captureError', () => ({ captureError }));
vi.mock('~/core/auth/getAccessToken', () => ({ requestAccessToken: async () => 'id-token' }));
vi.mock('~/core/config/EnvironmentConfig', () => ({
  EnvironmentConfig: { functionsEndpoint: 'https://api.test/functions', nft: { metaTransactionEndpoint: '' } },
}));

const request = { value: 0, gas: 1_000_000, nonce: '0', to: '0x1', from: '0x2', data: '0x3' };

/**
 * Changes the mocked configuration in place, which works because sendToRelay reads the endpoint at
 * call time. The answer is a function, so a response or a rejection is made only when fetch is
 * called.
 */
function relay(endpoint: string, answer: () => Response | Promise<Response>) {
  Object.assign(EnvironmentConfig, { nft: { metaTransactionEndpoint: endpoint } });
  const send = vi.fn(async (_url: string, _init: RequestInit) => answer());
  vi.stubGlobal('fetch', send);
  return send;
}

beforeAll(() => initI18n());
// Clearing the spy keeps the exact call count below valid for every row.
afterEach(() => {
  vi.unstubAllGlobals();
  captureError.mockClear();
});

// The failing answer carries a success body with status 500, which shows that the HTTP status
// counts by itself. The page fails later, when its body is parsed as JSON.
test.each([
  ['refuses', () => Response.json({ status: 'error' })],
  ['fails', () => Response.json({ status: 'success' }, { status: 500 })],
  ['answers with a page', () => new Response('<!doctype html>')],
  ['is out of reach', () => Promise.reject(new TypeError('Failed to fetch'))],
])('a relay that %s leads to a message of our own, and to one crash report', async (_, answer) => {
  relay('https://relay.test/secret', answer);
  await expect(sendToRelay({ signature: '0x4', request })).rejects.toThrow('時間を置いて再度お試しください。');
  expect(captureError).toHaveBeenCalledExactlyOnceWith(expect.any(Error), 'metaTransaction');
});

// The second endpoint begins with the same letters as the tenant's own but lacks the slash after
// them, so a plain prefix check would wrongly send it the token.
test.each([
  ['https://api.test/functions/relay', 'Bearer id-token'],
  ['https://api.test/functions-of-others', undefined],
  ['https://relay.test/secret', undefined],
])('%s gets the token %s', async (endpoint, Authorization) => {
  const send = relay(endpoint, () => Response.json({ status: 'success' }));
  await sendToRelay({ signature: '0x4', request });
  const [, { headers, body }] = send.mock.calls[0] ?? ['', {}];
  expect(headers).toEqual({ 'Content-Type': 'application/json', ...(Authorization && { Authorization }) });
  expect(JSON.parse(String(body))).toEqual({ signature: '0x4', request });
});

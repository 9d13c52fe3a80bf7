// @vitest-environment jsdom
import { afterEach, expect, test, vi } from 'vitest';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { createCardToken } from './createCardToken';

// Undoes the spies on `console`, `fetch` and the configuration, which would otherwise carry over
// into the next test.
afterEach(() => vi.restoreAllMocks());

const card = { number: '4242424242424242', name: 'MIO', cvc: '123', expMonth: '1', expYear: '2030' };

// Each row gives the HTTP status, the error in the service's answer and the expected reports. The
// error's `type` decides about reporting, not the status.
test.each([
  ['a card that the bank refuses', 402, { type: 'card_error', code: 'card_declined', message: 'No.' }, []],
  [
    'an account that may not take cards',
    400,
    { type: 'invalid_request_error', message: 'Not enabled for this account.' },
    [expect.stringContaining('Not enabled for this account.')],
  ],
])('%s: fans see an error, and only a fault of the company is reported', async (_, status, error, reported) => {
  // Reports are observed where they reach the console; the empty implementation keeps them out of
  // the test's output.
  const reports = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(window, 'fetch').mockResolvedValue(Response.json({ error }, { status }));
  await expect(createCardToken(card)).rejects.toThrow();
  // A console call may have other arguments besides the error, so only `Error` objects are
  // compared, as text.
  expect(
    reports.mock.calls
      .flat()
      .filter((part) => part instanceof Error)
      .map(String),
  ).toEqual(reported);
  expect(JSON.stringify(reports.mock.calls)).not.toContain(card.number);
});

test("without the card service's URL, no card is sent to the page's own host", async () => {
  vi.spyOn(EnvironmentConfig, 'cardPaymentUrl', 'get').mockReturnValue('');
  const fetching = vi.spyOn(window, 'fetch');
  await expect(createCardToken(card)).rejects.toThrow();
  // The rejection alone proves little, since a request that was sent and then failed would reject
  // too.
  expect(fetching).not.toHaveBeenCalled();
});

import { getCacheAccount } from '~/data/client/account';
import { connectionOr } from '~/data/client/connectionOr';
import { isTransportFailure } from '~/data/client/OperationError';
import { calmOr } from '~/data/client/outage';

const shortestPause = 2000;
const longestPause = 30_000;

/**
 * Asks the server again and again until it answers, whatever screen is open: after a lost answer the connection may be gone for
 * a while. Stops when the account changes. `ask` must work without its screen, so let it use the client, not a screen's own
 * `refetch`. With `isUrgent` it goes on at a time in which others leave the server alone: somebody waits before a locked button,
 * or something has to be undone.
 */
export async function untilAnswered(ask: () => Promise<unknown>, { isUrgent = false } = {}) {
  const wait = isUrgent ? connectionOr : calmOr;
  const account = getCacheAccount();
  for (let pause = shortestPause; account === getCacheAccount(); pause = Math.min(pause * 2, longestPause)) {
    const failure = await ask().then(
      () => undefined,
      (error: unknown) => error,
    );
    if (!isTransportFailure(failure)) return;
    await wait(pause);
  }
}

import { getCacheAccount } from './account';
import { isOutcomeUnknown } from './OperationError';
import { waitToRetry } from './retryDelay';

const shortestPause = 2000;
const longestPause = 30_000;
const mostTries = 20;

/**
 * Repeats a request until the server answers, even after its screen is closed: after a lost answer the connection may be gone for
 * a while. Stops when the account changes. `ask` must call the client, not a screen's own `refetch`, which ends with the screen.
 */
export async function retryUntilAnswered(ask: () => Promise<unknown>) {
  const account = getCacheAccount();
  for (let tries = 0; tries < mostTries && account === getCacheAccount(); tries += 1) {
    const isAnswered = await ask().then(
      () => true,
      (error: unknown) => !isOutcomeUnknown(error),
    );
    if (isAnswered) return;
    await waitToRetry(Math.min(shortestPause * 2 ** tries, longestPause));
  }
}

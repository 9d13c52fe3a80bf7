import { getCacheAccount } from './account';
import { isOutcomeUnknown } from './OperationError';
import { waitToRetry } from './retryDelay';

const minPause = 2000;
const maxPause = 30_000;
const maxTries = 20;

/**
 * Repeats a request until the server answers, even after its screen is closed: after a lost answer the connection may be gone for
 * a while. Stops when the account changes. `request` must call the client, not a screen's own `refetch`, which ends with the
 * screen.
 */
export async function retryUntilAnswered(request: () => Promise<unknown>) {
  const account = getCacheAccount();
  for (let tries = 0; tries < maxTries && account === getCacheAccount(); tries += 1) {
    const isAnswered = await request().then(
      () => true,
      (error: unknown) => !isOutcomeUnknown(error),
    );
    if (isAnswered) return;
    await waitToRetry(Math.min(minPause * 2 ** tries, maxPause));
  }
}

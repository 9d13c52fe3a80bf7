import { getCacheAccount } from './account';
import { connectionOr } from './connectionOr';
import { leavesOpen } from './OperationError';

const shortestPause = 2000;
const longestPause = 30_000;
const mostTries = 20;

/**
 * Asks the server again and again until it answers, whatever screen is open: after a lost answer the connection may be gone for
 * a while. Stops when the account changes. `ask` must work without its screen, so let it use the client, not a screen's own
 * `refetch`.
 */
export async function untilAnswered(ask: () => Promise<unknown>) {
  const account = getCacheAccount();
  for (let tries = 0; tries < mostTries && account === getCacheAccount(); tries += 1) {
    const isAnswered = await ask().then(
      () => true,
      (error: unknown) => !leavesOpen(error),
    );
    if (isAnswered) return;
    await connectionOr(Math.min(shortestPause * 2 ** tries, longestPause));
  }
}

import { getCacheAccount } from '~/data/client/account';
import { connectionOr } from '~/data/client/connectionOr';
import { isTransportFailure, leavesOpen } from '~/data/client/OperationError';

const shortestPause = 2000;
const longestPause = 30_000;
/** In milliseconds. Each payment asks in this way, and a server may fail at one request for good. */
const longestTrouble = 600_000;

interface Haste {
  /** Somebody waits at a locked button: stops at any answer, even one that says that the server has failed. */
  isLocking?: boolean;
}

/**
 * Asks the server again and again until it answers, whatever screen is open: after a lost answer the connection may be gone for
 * a while, and then the server may have to come up first. Stops when the account changes. `ask` must work without its screen, so
 * let it use the client, not a screen's own `refetch`.
 */
export async function untilAnswered(ask: () => Promise<unknown>, { isLocking }: Haste = {}) {
  const account = getCacheAccount();
  let troubleEnds = Infinity;
  for (let pause = shortestPause; account === getCacheAccount(); pause = Math.min(pause * 2, longestPause)) {
    const failure = await ask().then(
      () => undefined,
      (error: unknown) => error,
    );
    if (!isTransportFailure(failure)) {
      const now = performance.now();
      if (isLocking || !leavesOpen(failure) || now > troubleEnds) return;
      troubleEnds = Math.min(troubleEnds, now + longestTrouble);
    }
    await connectionOr(pause);
  }
}

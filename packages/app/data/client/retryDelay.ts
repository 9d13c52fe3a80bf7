const minPause = 1000;
const maxPause = 8000;
/** In case the browser is wrong about having no connection. */
const maxOfflineWait = 30_000;

/**
 * Waits until the device is online. If it already is, waits for `pause` milliseconds, shortened at random by up to half, so that
 * not all clients come back at once after an outage.
 */
export function waitToRetry(pause: number) {
  return new Promise<void>((resolve) => {
    const timer = setTimeout(done, navigator.onLine ? pause * (1 - Math.random() / 2) : maxOfflineWait);
    window.addEventListener('online', done);
    function done() {
      clearTimeout(timer);
      window.removeEventListener('online', done);
      resolve();
    }
  });
}

/** Exponential backoff, short enough for a user who is waiting. */
export const backOff = (tries: number) => waitToRetry(Math.min(minPause * 2 ** tries, maxPause));

/** HTTP statuses of a temporary outage of the server, or of the host in front of it. */
export const isOutage = (status: number) => status === 408 || status === 429 || status >= 500;

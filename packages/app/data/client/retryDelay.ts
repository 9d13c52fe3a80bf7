const shortestPause = 1000;
const longestPause = 8000;
/** In case the browser is wrong about having no connection. */
const longestOfflineWait = 30_000;

/**
 * Waits until the device is online again. If it is online already, the fault lies elsewhere: then this waits for `pause`
 * milliseconds, or for as little as half of them, so that not all pages come back at once after an outage.
 */
export function waitToRetry(pause: number) {
  return new Promise<void>((go) => {
    const timer = setTimeout(done, navigator.onLine ? pause * (1 - Math.random() / 2) : longestOfflineWait);
    window.addEventListener('online', done);
    function done() {
      clearTimeout(timer);
      window.removeEventListener('online', done);
      go();
    }
  });
}

/** The pause before the next try to get what the user misses meanwhile. */
export const backOff = (tries: number) => waitToRetry(Math.min(shortestPause * 2 ** tries, longestPause));

/** Statuses by which a server, or the host before it, says that it can't do its work at present. */
export const isOutage = (status: number) => status === 408 || status === 429 || status >= 500;

const shortestPause = 1000;
const longestPause = 8000;
/** In case the browser is wrong about having no connection. */
const longestWait = 30_000;

/**
 * Waits until the device is online again. If it is online already, the fault lies elsewhere: then it waits for `pause`
 * milliseconds, or for down to half of them. After an outage not all come at once.
 */
export function connectionOr(pause: number) {
  return new Promise<void>((go) => {
    const timer = setTimeout(done, navigator.onLine ? pause * (1 - Math.random() / 2) : longestWait);
    window.addEventListener('online', done);
    function done() {
      clearTimeout(timer);
      window.removeEventListener('online', done);
      go();
    }
  });
}

/** The pause before the next try of what is live: whoever waits misses something. The time already `waited` counts. */
export const connectionSoon = (tries: number, waited = 0) =>
  connectionOr(Math.max(Math.min(shortestPause * 2 ** tries, longestPause) - waited, shortestPause));

/** Statuses by which a server, or the host before it, says that it can't do its work at present. */
export const isOutage = (status: number) => status === 408 || status === 429 || status >= 500;

const shortestPause = 1000;
const longestPause = 8000;
/** In case the browser is wrong about having no connection. */
const longestWait = 30_000;

/**
 * Waits until the device is online again. If it is online already, the fault lies elsewhere: then it waits for `pause`
 * milliseconds.
 */
export function connectionOr(pause: number) {
  return new Promise<void>((go) => {
    const timer = setTimeout(done, navigator.onLine ? pause : longestWait);
    window.addEventListener('online', done);
    function done() {
      clearTimeout(timer);
      window.removeEventListener('online', done);
      go();
    }
  });
}

/** The pause before the next try of what is live: whoever waits misses something. After an outage not all come at once. */
export const connectionSoon = (tries: number) =>
  connectionOr(Math.min(shortestPause * 2 ** tries, longestPause) * (1 - Math.random() / 2));

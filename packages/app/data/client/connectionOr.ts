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

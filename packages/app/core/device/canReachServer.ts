const longestWait = 5000;

/** Whether the application's own server answers; the browser's `navigator.onLine` only knows of the cable. */
export function canReachServer() {
  return fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(longestWait) }).then(
    () => true,
    () => false,
  );
}

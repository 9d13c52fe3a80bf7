import { isOutage } from '~/data/client/retryDelay';

const timeout = 5000;

/** Whether the application's own web server responds. `navigator.onLine` only says that there is some connection. */
export function canReachServer() {
  return fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(timeout) }).then(
    ({ status }) => !isOutage(status),
    () => false,
  );
}

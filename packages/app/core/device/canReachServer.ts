import { isOutage } from '~/data/client/retryDelay';

const timeout = 5000;

/** Whether the application's own server has pages to give. The browser's `navigator.onLine` only says that there is some connection. */
export function canReachServer() {
  return fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(timeout) }).then(
    ({ status }) => !isOutage(status),
    () => false,
  );
}

import { useRef, useState } from 'react';
import { useOnScreen } from '~/core/router/useOnScreen';
import { isTransportFailure } from '~/data/client/OperationError';

const shortestPause = 2000;
const longestPause = 30_000;

/**
 * After a payment without an answer only the server knows what was bought and what is left. The first function asks it
 * until it tells, for the connection that took the answer may stay away; the flag says that what is shown is in doubt.
 */
export function useRefetchUntilAnswered(read: () => Promise<unknown>) {
  const [isInDoubt, setIsInDoubt] = useState(false);
  const { isOnScreen } = useOnScreen();
  const latestRead = useRef(read);
  latestRead.current = read;

  async function refetchUntilAnswered() {
    setIsInDoubt(true);
    for (let pause = shortestPause; isOnScreen(); pause = Math.min(pause * 2, longestPause)) {
      const failure = await latestRead.current().then(
        () => undefined,
        (error: unknown) => error,
      );
      if (!isTransportFailure(failure)) break;
      await connectionOr(pause);
    }
    setIsInDoubt(false);
  }

  return [refetchUntilAnswered, isInDoubt] as const;
}

/** Waits until the device is back on the net; for so many milliseconds where the net isn't what is missing. */
function connectionOr(pause: number) {
  return new Promise<void>((go) => {
    const timer = setTimeout(done, navigator.onLine ? pause : longestPause);
    window.addEventListener('online', done);
    function done() {
      clearTimeout(timer);
      window.removeEventListener('online', done);
      go();
    }
  });
}

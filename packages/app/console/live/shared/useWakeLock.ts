import { useEffect } from 'react';

/** Keeps the screen on. Phones do that by themselves for others' videos, but not for one's own camera. */
export function useWakeLock() {
  useEffect(() => {
    let lock: Promise<WakeLockSentinel> | undefined;
    const clear = () => (lock = undefined);
    function request() {
      // Safari before 16.4 doesn't have it.
      lock ??= (navigator as Partial<Navigator>).wakeLock?.request('screen');
      lock?.then((held) => held.addEventListener('release', clear), clear);
    }

    request();
    // Safari refuses it before the first tap, and a hidden page loses it.
    document.addEventListener('click', request);
    document.addEventListener('visibilitychange', request);
    return () => {
      document.removeEventListener('click', request);
      document.removeEventListener('visibilitychange', request);
      lock?.then((held) => held.release(), clear);
    };
  }, []);
}

import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Tells when the balance has risen: the wait for a store purchase's points is over then. One that falls was spent on
 * something else. Undefined is a balance that isn't known yet; somebody without one has 0.
 */
export function useCreditWatch(balance: number | null | undefined, onCredited: () => void) {
  const before = useRef(balance);
  const tell = useEffectEvent(onCredited);
  useEffect(() => {
    if (balance === undefined) return;
    if (before.current !== undefined && (balance ?? 0) > (before.current ?? 0)) tell();
    before.current = balance;
  }, [balance]);
}

import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls `onCredited` when the balance has risen: the points of a store's purchase have arrived. A balance that falls was spent on
 * something else. Undefined means that it isn't loaded yet, null that the fan has none.
 */
export function useBalanceIncrease(balance: number | null | undefined, onCredited: () => void) {
  const before = useRef(balance);
  const handleCredited = useEffectEvent(onCredited);
  useEffect(() => {
    if (balance === undefined) return;
    if (before.current !== undefined && (balance ?? 0) > (before.current ?? 0)) handleCredited();
    before.current = balance;
  }, [balance]);
}

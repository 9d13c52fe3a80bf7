import { useEffect, useRef } from 'react';

/** Ends the wait for a store purchase's points when the balance has risen; one that falls was spent on something else. */
export function useCreditWatch(balance: number | null | undefined, setCompleteNativePurchase: (isWaiting: boolean) => void) {
  const before = useRef(balance);
  useEffect(() => {
    if (typeof before.current === 'number' && typeof balance === 'number' && balance > before.current)
      setCompleteNativePurchase(false);
    before.current = balance;
  }, [balance]);
}

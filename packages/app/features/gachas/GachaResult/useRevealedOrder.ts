import useMediaQuery from '@mui/material/useMediaQuery';
import { useState } from 'react';

/** Ids of the orders whose cards were revealed: a fan who comes back to one sees them without waiting again. */
const revealed = new Set<string>();

/** Whether an order's cards are shown face up at once, and the function that marks the order as revealed. */
export function useRevealedOrder(gachaOrderId: string) {
  const prefersReducedMotion = useMediaQuery('(prefers-reduced-motion: reduce)', { noSsr: true });
  const [, rerender] = useState(revealed.size);

  function reveal() {
    revealed.add(gachaOrderId);
    rerender(revealed.size);
  }

  return [prefersReducedMotion || revealed.has(gachaOrderId), reveal] as const;
}

import useMediaQuery from '@mui/material/useMediaQuery';
import { useState } from 'react';

/** Whoever comes back to an order wants to see its cards, not to wait for them again. */
const revealed = new Set<string>();

/** Whether an order's cards are shown face up at once, and the function that marks the order as revealed. */
export function useRevealedOrder(gachaOrderId: string) {
  const wantsCalm = useMediaQuery('(prefers-reduced-motion: reduce)', { noSsr: true });
  const [, drawAgain] = useState(revealed.size);

  function reveal() {
    revealed.add(gachaOrderId);
    drawAgain(revealed.size);
  }

  return [wantsCalm || revealed.has(gachaOrderId), reveal] as const;
}

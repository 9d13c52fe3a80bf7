import { priceDraws } from '../shared/priceDraws';

interface Draw {
  rollType?: string | null;
  /** In points, for one draw; 0 or nothing when points don't count here. */
  price?: number | null;
  count: number;
  balance: number;
  /** Tickets. */
  held: number;
  /** Whether points are on sale in this build. */
  sellsPoints: boolean;
}

/** What opens when the fan wants to draw: a confirmation, or the way to what is missing. */
export function decideDraw({ rollType, price, count, balance, held, sellsPoints }: Draw) {
  const cost = priceDraws(price, count);
  if (rollType === 'prepaid_point') return balance < cost ? 'pointShortage' : 'confirmByPoint';
  if (count <= held) return 'confirmByTicket';
  if (!sellsPoints) return cost > 0 && cost <= balance ? 'payByPoints' : 'tellShortage';
  return cost > 0 && count === 1 ? 'payByPoints' : 'ticketDrawer';
}

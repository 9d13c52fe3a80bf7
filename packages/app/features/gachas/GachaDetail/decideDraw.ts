import { priceDraws } from '../shared/priceDraws';

interface DrawRequest {
  rollType?: string | null;
  /** In points, for one draw; 0 or null if the gacha takes only tickets. */
  price?: number | null;
  count: number;
  balance: number;
  /** Tickets. */
  held: number;
  /** Whether points are on sale in this build. */
  sellsPoints: boolean;
  /** Whether this gacha's tickets can be bought with points. Some are only given away. */
  sellsTickets: boolean;
}

/** What a tap on a draw button opens: a confirmation, an offer of the missing points or tickets, or an error message. */
export function decideDraw({ rollType, price, count, balance, held, sellsPoints, sellsTickets }: DrawRequest) {
  const cost = priceDraws(price, count);
  if (rollType === 'prepaid_point') return balance < cost ? 'pointShortage' : 'confirmByPoint';
  if (count <= held) return 'confirmByTicket';
  const takesPoints = cost > 0 && (sellsPoints || cost <= balance);
  if (sellsTickets && !(takesPoints && count === 1)) return 'ticketDrawer';
  return takesPoints ? 'payByPoints' : 'tellShortage';
}

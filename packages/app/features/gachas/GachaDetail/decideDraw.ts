interface Draw {
  rollType?: string | null;
  /** In points, for one draw; 0 when points don't count here. */
  price: number;
  count: number;
  balance: number;
  /** Tickets. */
  held: number;
  /** Whether points are on sale in this build. */
  sellsPoints: boolean;
}

/** What opens when the fan wants to draw: a confirmation, or the way to what is missing. */
export function decideDraw({ rollType, price, count, balance, held, sellsPoints }: Draw) {
  if (rollType === 'prepaid_point') return balance < price * count ? 'pointShortage' : 'confirmByPoint';
  if (count <= held) return 'confirmByTicket';
  if (price > 0) return count === 1 ? 'payByPoints' : 'ticketDrawer';
  return sellsPoints ? 'ticketDrawer' : 'tellShortage';
}

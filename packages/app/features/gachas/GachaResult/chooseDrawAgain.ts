import { priceDraws } from '../shared/priceDraws';

interface DrawAgain {
  gacha: {
    gachaRollType?: string | null;
    price?: number | null;
    isLimited?: boolean | null;
    remainingLimitedItemCount?: number | null;
  };
  count: number;
  /** Tickets held. */
  tickets: number;
  /** Points held. */
  points: number;
}

/** The confirmation dialog for another draw from the same gacha; null if too few items are left or the fan can't pay. */
export function chooseDrawAgain({ gacha, count, tickets, points }: DrawAgain) {
  const cost = priceDraws(gacha.price, count);
  if (gacha.isLimited && (gacha.remainingLimitedItemCount ?? 0) < count) return null;
  if (gacha.gachaRollType === 'prepaid_point') return cost <= points ? 'confirmByPoint' : null;
  if (count <= tickets) return 'confirmByTicket';
  return cost > 0 && cost <= points ? 'payByPoints' : null;
}

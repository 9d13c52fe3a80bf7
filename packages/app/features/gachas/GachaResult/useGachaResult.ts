/*
 * Loads one draw by the order id in the route and turns it into the cards to show, the balances
 * and the offer of another draw. The offer is a dialog name computed on each render; canDraw and
 * onDrawAgain both follow from it, so the button and its action agree.
 */
import { useState } from 'react';
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { GachaResultDocument } from '../shared/GachaResult.generated';
import { gachaTicketId } from '../shared/gachaTicketId';
import { listResultCards } from '../shared/resultCards';
import { useDraw } from '../shared/useDraw';
import { chooseDrawAgain } from './chooseDrawAgain';
import { useRevealedOrder } from './useRevealedOrder';

/** What one draw gave, and the next draw of the same gacha. */
export function useGachaResult() {
  const { gachaOrderId = '' } = useRouter().router.query;
  const answer = useQuery(GachaResultDocument, { variables: { gachaOrderId, gachaTicketId } });
  const { data, refetch } = answer;
  const gachaOrder = data?.user?.gachaOrder;
  const gacha = gachaOrder?.gacha;
  const cards = listResultCards(gachaOrder?.rewardItems);
  const isPriceKnown = useHasFreshPrices(answer);
  const [isTooLate, setIsTooLate] = useState(false);
  const draw = useDraw({
    gacha,
    artistId: gacha?.artistId,
    event: 'click_rollGachaAgain',
    onSoldOut: () => setIsTooLate(true),
    // A failed refetch is swallowed here, so that it doesn't become an unhandled rejection.
    onRefusal: () => refetch().catch(() => undefined),
  });
  const [skipAnimation, setSkipDisplayAnimation] = useRevealedOrder(gachaOrderId);

  // The next draw repeats the size of this one: one card means 1, any other number means 10, also
  // while the cards are still loading.
  const count = cards.length === 1 ? 1 : 10;
  const tickets = data?.user?.gachaTicket?.available ?? 0;
  const balance = data?.prepaidPointBalance?.balance ?? 0;
  // A dialog already pending for this count goes before a new choice. Without a gacha or a known
  // price there is none, so drawing stays off.
  const dialog =
    gacha && isPriceKnown ? (draw.findPendingDialog(count) ?? chooseDrawAgain({ gacha, count, tickets, points: balance })) : null;

  return {
    state: {
      loading: !gachaOrder,
      failure: getLoadFailure(answer, gachaOrder),
      gachaOrderId,
      gacha,
      cards,
      skipAnimation,
      draw,
      canDraw: !!dialog,
      isTooLate,
      tickets,
      ticketPicture: data?.gachaTicket?.thumbnails?.standard?.smallUri ?? '',
      balance,
      formattedBalance: data?.prepaidPointBalance?.formattedPrepaidPointBarance ?? '0',
    },
    actions: {
      setSkipDisplayAnimation,
      // Does nothing while no dialog is on offer.
      onDrawAgain: () => dialog && draw.onAsk(count, dialog),
      onCloseTooLate: () => setIsTooLate(false),
    },
  };
}

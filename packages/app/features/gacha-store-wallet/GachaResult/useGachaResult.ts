/*
 * Loads one order by the id in the route and merges it with the state of the next draw. The
 * refetch of this query is shared with useDrawAgain, so a failed draw renews the ticket and point
 * balances shown here.
 */
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useRefetchUntilAnswered } from '../shared/useRefetchUntilAnswered';
import { GachaResultDocument } from './GachaResult.generated';
import { listResultCards } from './resultCards';
import { useDrawAgain } from './useDrawAgain';
import { useRevealedOrder } from './useRevealedOrder';

/** What one draw gave, and the next draw of the same gacha. */
export function useGachaResult() {
  const { gachaOrderId = '' } = useRouter().router.query;
  const { data, loading, error, refetch } = useQuery(GachaResultDocument, { variables: { gachaOrderId, gachaTicketId } });
  const gachaOrder = data?.user?.gachaOrder;
  // Only a first guess, used below when loading has ended without an order: an error then reads as
  // failed, a plain empty answer as notFound. An order already at hand hides both.
  const failure = error ? ('failed' as const) : ('notFound' as const);
  const [refetchUntilAnswered, isPurseInDoubt] = useRefetchUntilAnswered(refetch);
  const { state, rollGacha } = useDrawAgain(gachaOrder?.gacha, refetchUntilAnswered);
  // Bound to the order id, so each new result has its own answer to whether the reveal is skipped.
  const [skipAnimation, setSkipDisplayAnimation] = useRevealedOrder(gachaOrderId);

  return {
    state: {
      ...state,
      loading,
      failure: loading || gachaOrder ? undefined : failure,
      gachaOrderId,
      gacha: gachaOrder?.gacha,
      cards: listResultCards(gachaOrder?.rewardItems),
      skipAnimation,
      ticket: data?.user?.gachaTicket?.available ?? 0,
      ticketPicture: data?.gachaTicket?.thumbnails?.standard?.smallUri ?? '',
      isPurseInDoubt,
      prepaidPointBalance: data?.prepaidPointBalance?.balance ?? 0,
      formattedPrepaidPointBarance: data?.prepaidPointBalance?.formattedPrepaidPointBarance ?? '0',
    },
    actions: { rollGacha, setSkipDisplayAnimation },
  };
}

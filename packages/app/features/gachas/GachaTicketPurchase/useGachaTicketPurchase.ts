/*
 * Gathers what a ticket purchase screen needs: the fan's ticket balance, the plans on sale, and a
 * function that buys. One query answer feeds both the shown data and the check whether its prices
 * are fresh. A refused purchase refetches that same query.
 */
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useBuyTickets } from '../shared/useBuyTickets';
import { TicketChargeDocument, type TicketPlanRowFragment } from './GachaTicketPurchase.generated';

export function useGachaTicketPurchase() {
  const { showError } = useMessage();
  const answer = useQuery(TicketChargeDocument, {
    variables: { gachaTicketId },
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  // A refetch can set `loading` or `error` while `data` is still there. The state below therefore
  // reports both only without `data`.
  const { data, loading, error, refetch } = answer;
  const isPriceKnown = useHasFreshPrices(answer);

  return {
    state: {
      ticket: data?.user?.gachaTicket?.available,
      gachaTicket: data?.gachaTicket,
      purchasableGachaTickets: data?.purchasableGachaTickets,
      isPriceKnown,
      buyTickets: useBuyTickets<TicketPlanRowFragment>({ onRefusal: () => refetch().catch(() => undefined) }),
      loading: loading && !data,
      failed: !!error && !data && !loading,
    },
    actions: {},
  };
}

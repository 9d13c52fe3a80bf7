/*
 * Reads the fan's ticket balance, the ticket itself and the plans on sale in one query, and adds
 * the means to buy.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useBuyTickets } from '../shared/useBuyTickets';
import { TicketChargeDocument, type TicketPlanRowFragment } from './GachaTicketPurchase.generated';

export function useGachaTicketPurchase() {
  const { showError } = useMessage();
  const { data, loading, error, refetch } = useQuery(TicketChargeDocument, {
    variables: { gachaTicketId },
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });

  // A failed retry is swallowed here, since the query's own error already tells of it. A failed
  // purchase runs the same reload, which brings the balance up to date.
  const onLoadAgain = () => refetch().catch(() => undefined);

  return {
    state: {
      ticket: data?.user?.gachaTicket?.available,
      gachaTicket: data?.gachaTicket,
      purchasableGachaTickets: data?.purchasableGachaTickets,
      buyTickets: useBuyTickets<TicketPlanRowFragment>({ onFailure: onLoadAgain }),
      failed: !!error && !data && !loading,
    },
    actions: { onLoadAgain },
  };
}

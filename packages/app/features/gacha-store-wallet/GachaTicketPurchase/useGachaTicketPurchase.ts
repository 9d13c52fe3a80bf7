import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useReadAnew } from '../shared/useReadAnew';
import { type TicketPlan, useTicketPurchase } from '../shared/useTicketPurchase';
import { TicketChargeDocument } from './GachaTicketPurchase.generated';

export function useGachaTicketPurchase() {
  const { showError } = useMessage();
  const { data, loading, error, refetch } = useQuery(TicketChargeDocument, {
    variables: { gachaTicketId },
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const { onPurchaseGachaTicket, gachaTicketPurchasing } = useTicketPurchase();
  const [readAnew] = useReadAnew(refetch);

  return {
    state: {
      ticket: data?.user?.gachaTicket?.available,
      gachaTicket: data?.gachaTicket,
      purchasableGachaTickets: data?.purchasableGachaTickets,
      gachaTicketPurchasing,
      failed: !!error && !data && !loading,
    },
    actions: {
      async onPurchaseGachaTicket(plan: TicketPlan) {
        try {
          await onPurchaseGachaTicket(plan);
        } catch (failure) {
          void readAnew();
          throw failure;
        }
      },
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useRefetchUntilAnswered } from '../shared/useRefetchUntilAnswered';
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
  const [refetchUntilAnswered] = useRefetchUntilAnswered(refetch);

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
          void refetchUntilAnswered();
          throw failure;
        }
      },
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

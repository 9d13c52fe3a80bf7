import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { DeletePaymentSourceDocument, PaymentDetailDocument } from './PaymentDetail.generated';

export function usePaymentDetail() {
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(PaymentDetailDocument, {
    // The cached data may be older than a card that its bank has just confirmed.
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const [deletePaymentSource] = useMutation(DeletePaymentSourceDocument);
  const card = data?.paymentSource;

  return {
    state: {
      cardNumber: card?.last4 ?? '',
      name: card?.name,
      expirationDate: card?.expMonth && card.expYear && `${card.expMonth.padStart(2, '0')}/${card.expYear.slice(-2)}`,
      brand: card?.brand,
      /** Whether the loading indicator is shown. */
      visible: loading && !data,
      failed: !!error && !data,
    },
    actions: { onDeletePaymentSource: () => deletePaymentSource() },
  };
}

import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { DeletePaymentSourceDocument, PaymentDetailDocument } from './PaymentDetail.generated';

export function usePaymentDetail() {
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(PaymentDetailDocument, {
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const client = useGraphqlClient();
  const [deletePaymentSource] = useMutation(DeletePaymentSourceDocument);
  const onDeletePaymentSource = useSettle({
    act: (_, requestId) => deletePaymentSource({ requestId }),
    async isDone() {
      const { data: now } = await client.query({ query: PaymentDetailDocument, fetchPolicy: 'network-only' });
      return now?.paymentSource === null;
    },
  });
  const card = data?.paymentSource;

  return {
    state: {
      cardNumber: card?.last4 ?? '',
      name: card?.name,
      expirationDate: card?.expMonth && card.expYear && `${card.expMonth.padStart(2, '0')}/${card.expYear.slice(-2)}`,
      brand: card?.brand,
      visible: loading && !data,
      failed: !!error && !data,
    },
    actions: { onDeletePaymentSource },
  };
}

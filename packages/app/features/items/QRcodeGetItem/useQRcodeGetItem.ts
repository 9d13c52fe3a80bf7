import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { isOutcomeUnknown } from '~/data/client/OperationError';
import { isPaymentPending } from '~/data/client/requestId';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDetailDocument } from '../shared/ItemInformation.generated';
import { ObtainSerialDocument, QRcodeGetItemDocument } from './QRcodeGetItem.generated';

export function useQRcodeGetItem() {
  const { itemId = '', serialId = '' } = useRouter().router.query;
  const variables = { itemId, serialId };
  const answer = useQuery(QRcodeGetItemDocument, { variables });
  const [obtainSerial] = useMutation(ObtainSerialDocument);
  const item = answer.data?.item;

  return {
    state: {
      loading: !item?.serial,
      failure: getLoadFailure(answer, item?.serial),
      itemId,
      item,
      /** The answer to a claim was lost: the item may be the fan's own already, and another tap says so. */
      isPending: isPaymentPending(ObtainSerialDocument, variables),
    },
    actions: {
      async onGetItem() {
        try {
          await obtainSerial({ variables, affectedQuery: { query: PortfolioDetailDocument, variables: { id: itemId } } });
        } catch (error) {
          // Not after a lost answer: if the fan has got the item, the button would say that it isn't available.
          if (!isOutcomeUnknown(error)) answer.refetch().catch(() => undefined);
          throw error;
        }
      },
    },
  };
}

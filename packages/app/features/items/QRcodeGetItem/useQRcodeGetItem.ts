import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { leavesOpen } from '~/data/client/OperationError';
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
      failure: whyMissing(answer, item?.serial),
      itemId,
      item,
    },
    actions: {
      async onGetItem() {
        try {
          await obtainSerial({ variables, holdings: { query: PortfolioDetailDocument, variables: { id: itemId } } });
        } catch (error) {
          // After a lost answer the button would say that somebody has the item, who is the fan.
          if (!leavesOpen(error)) answer.refetch().catch(() => undefined);
          throw error;
        }
      },
    },
  };
}

import { useSettle } from '~/core/forms/useSettle';
import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDetailDocument } from '../shared/ItemInformation.generated';
import { ObtainSerialDocument, QRcodeGetItemDocument } from './QRcodeGetItem.generated';

export function useQRcodeGetItem() {
  const { itemId = '', serialId = '' } = useRouter().router.query;
  const variables = { itemId, serialId };
  const answer = useQuery(QRcodeGetItemDocument, { variables });
  const client = useGraphqlClient();
  const [obtainSerial] = useMutation(ObtainSerialDocument);
  const item = answer.data?.item;

  const fetchPolicy = 'network-only';
  const readHolding = () => client.query({ query: PortfolioDetailDocument, variables: { id: itemId }, fetchPolicy });
  const claim = useSettle({
    act: (_, requestId) => obtainSerial({ variables, requestId }),
    /** Also brings the button up to date: whoever has the item now, it can't be claimed any more. */
    async isDone() {
      const readItem = client.query({ query: QRcodeGetItemDocument, variables, fetchPolicy });
      const [holding] = await Promise.all([readHolding(), readItem]);
      return holding.data?.portfolio?.serials?.some((serial) => serial.serialId === serialId) ?? false;
    },
  });

  async function onGetItem() {
    await claim();
    // The cache may still say, from an earlier look at the item, that the fan has none.
    readHolding().catch(() => undefined);
  }

  return {
    state: {
      loading: !item?.serial,
      failure: whyMissing(answer, item?.serial),
      itemId,
      item,
    },
    actions: { onGetItem },
  };
}

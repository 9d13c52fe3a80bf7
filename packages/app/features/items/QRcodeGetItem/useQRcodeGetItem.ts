import { whyMissing } from '~/core/frame/whyMissing';
import { useRouter } from '~/core/router/useRouter';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDetailDocument } from '../shared/ItemInformation.generated';
import { ObtainSerialDocument, QRcodeGetItemDocument } from './QRcodeGetItem.generated';

export function useQRcodeGetItem() {
  const { itemId = '', serialId = '' } = useRouter().router.query;
  const answer = useQuery(QRcodeGetItemDocument, { variables: { itemId, serialId } });
  const [obtainSerial] = useMutation(ObtainSerialDocument);
  const [readHolding] = useLazyQuery(PortfolioDetailDocument, { fetchPolicy: 'network-only' });
  const item = answer.data?.item;

  /** Also brings the button up to date: whoever has the item now, it can't be claimed any more. */
  async function isMine() {
    const [holding] = await Promise.all([readHolding({ variables: { id: itemId } }), answer.refetch()]);
    return holding.data?.portfolio?.serials?.some((serial) => serial.serialId === serialId) ?? false;
  }

  async function onGetItem() {
    try {
      await obtainSerial({ variables: { itemId, serialId } });
    } catch (failure) {
      // The answer may have been lost on its way, and the next try would say that somebody else was quicker.
      if (!(await isMine().catch(() => false))) throw failure;
      return;
    }
    // The cache may still say, from an earlier look at the item, that the fan has none.
    readHolding({ variables: { id: itemId } }).catch(() => undefined);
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

import { useRouter } from '~/core/router/useRouter';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDetailDocument } from '../shared/ItemInformation.generated';
import { ObtainSerialDocument, QRcodeGetItemDocument } from './QRcodeGetItem.generated';

export function useQRcodeGetItem() {
  const { itemId = '', serialId = '' } = useRouter().router.query;
  const { data, loading, error, refetch } = useQuery(QRcodeGetItemDocument, { variables: { itemId, serialId } });
  const [obtainSerial] = useMutation(ObtainSerialDocument);
  const [readHolding] = useLazyQuery(PortfolioDetailDocument, { fetchPolicy: 'network-only' });
  const item = data?.item;

  /** Also brings the button up to date: whoever has the item now, it can't be claimed any more. */
  async function isMine() {
    const [holding] = await Promise.all([readHolding({ variables: { id: itemId } }), refetch()]);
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
      loading,
      failure: loading || item?.serial ? undefined : error && !data ? ('failed' as const) : ('notFound' as const),
      itemId,
      item,
    },
    actions: { onGetItem },
  };
}

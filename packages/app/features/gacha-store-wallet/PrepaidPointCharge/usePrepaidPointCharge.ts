import { useTrackViewItem } from '~/core/analytics/useTrackViewItem';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { type PointPack, toPurchaseItem } from '../shared/pointPacks';
import { useCreditWatch } from '../shared/useCreditWatch';
import { usePrepaidPointPurchase } from '../shared/usePrepaidPointPurchase';
import { PurchasablePrepaidPointsDocument } from './PrepaidPointCharge.generated';

const creditPoll = 2000;

export function usePrepaidPointCharge() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const platform = getPlatform();
  const purchase = usePrepaidPointPurchase(user?.uid, platform);
  const { data, loading, error, fetchMore, refetch } = useQuery(PurchasablePrepaidPointsDocument, {
    variables: { platform },
    pollInterval: purchase.completeNativePurchase ? creditPoll : 0,
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const packs = data?.purchasablePrepaidPoints;
  const point = data?.prepaidPointBalance?.balance ?? null;
  useCreditWatch(point, purchase.setCompleteNativePurchase);
  useTrackViewItem(packs, ({ edges }) => edges.map(({ node }) => toPurchaseItem(node)));

  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      hasNextPage: packs?.pageInfo.hasNextPage ?? false,
      chargeLoading: purchase.chargeLoading,
      point,
      purchasablePrepaidPoints: packs,
      isCardRegistered: !!data?.paymentSource?.last4,
    },
    actions: {
      onClickCharge: (pack: PointPack) =>
        platform === 'web' ? purchase.purchaseByWeb(pack) : purchase.purchaseByIosAndAndroid(pack),
      onFetchMore: () => fetchMore({ variables: { platform, pageInput: { cursor: packs?.pageInfo.endCursor ?? null } } }),
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

/*
 * Supplies the charge screen with packs, balance and a purchase that fits the platform. While
 * `completeNativePurchase` is set, the query repeats to look for the new points; `useCreditWatch`
 * clears the flag when the balance rises, and that stops the polling.
 */
import { useTrackViewItem } from '~/core/analytics/useTrackViewItem';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { usePagedList } from '~/core/widgets/usePagedList';
import { type PointPack, toPurchaseItem } from '../shared/pointPacks';
import { useCreditWatch } from '../shared/useCreditWatch';
import { usePrepaidPointPurchase } from '../shared/usePrepaidPointPurchase';
import { PurchasablePrepaidPointsDocument } from './PrepaidPointCharge.generated';

/**
 * In milliseconds.
 */
const creditPoll = 2000;

export function usePrepaidPointCharge() {
  const { user } = useCurrentUser();
  const platform = getPlatform();
  const purchase = usePrepaidPointPurchase(user?.uid, platform);
  const { data, loading, page, list } = usePagedList(
    PurchasablePrepaidPointsDocument,
    ({ purchasablePrepaidPoints }) => purchasablePrepaidPoints,
    { variables: { platform }, pollInterval: purchase.completeNativePurchase ? creditPoll : 0 },
  );
  // Null while unknown, not 0: going from null to 500 is no rise for `useCreditWatch`, but going
  // from 0 to 500 would end the wait.
  const point = data?.prepaidPointBalance?.balance ?? null;
  useCreditWatch(point, purchase.setCompleteNativePurchase);
  useTrackViewItem(page, ({ edges }) => edges.map(({ node }) => toPurchaseItem(node)));

  return {
    state: {
      loading: loading && !data,
      chargeLoading: purchase.chargeLoading,
      point,
      packs: page,
      list,
      isCardRegistered: !!data?.paymentSource?.last4,
    },
    actions: {
      onClickCharge: (pack: PointPack) =>
        platform === 'web' ? purchase.purchaseByWeb(pack) : purchase.purchaseByIosAndAndroid(pack),
    },
  };
}

/*
 * Supplies the charge screen with the balance, the paged packs and the state of a purchase, and
 * reports choices and cancellations to analytics. One query, made for the current platform,
 * answers for the balance, the packs and the payment source. The purchase itself is left to
 * useBuyPoints, whose methods the actions here wrap with tracking.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useTrackViewItem } from '~/core/analytics/useTrackViewItem';
import { getPlatform } from '~/core/device/platform';
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { usePagedList } from '~/core/widgets/usePagedList';
import { type PointPack, toPurchaseItem } from '../shared/pointPacks';
import { useBuyPoints } from '../shared/useBuyPoints';
import { PurchasablePrepaidPointsDocument } from './PrepaidPointCharge.generated';

/**
 * What the click events say about a pack; productId is undefined if it has no metadata.
 */
const tracked = ({ metadata, prepaidPointId }: PointPack) => ({ productId: metadata?.id, prepaidPointId });

export function usePrepaidPointCharge() {
  const { analytics } = useAnalytics();
  const buyPoints = useBuyPoints();
  const { page, list, ...answer } = usePagedList(
    PurchasablePrepaidPointsDocument,
    ({ purchasablePrepaidPoints }) => purchasablePrepaidPoints,
    { variables: { platform: getPlatform() } },
  );
  const { data, loading } = answer;
  const isPriceKnown = useHasFreshPrices(answer);
  // A balance of 0 stays 0, since ?? replaces only null and undefined.
  const point = data?.prepaidPointBalance?.balance ?? null;
  // Reports the packs again with each new balance, since that is part of `data`.
  useTrackViewItem(data, () => page?.edges.map(({ node }) => toPurchaseItem(node)) ?? []);

  // `loading` is true only until the first data, so fetching again doesn't bring the loading state
  // back.
  return {
    state: { loading: loading && !data, point, packs: page, isPriceKnown, list, buyPoints },
    actions: {
      onChoose(pack: PointPack) {
        analytics?.track('click_point', tracked(pack));
        buyPoints.onChoose(pack, !!data?.paymentSource?.last4);
      },
      /** For a tap beside the dialog, which is reported as a cancellation. The dialog's own button isn't. */
      onDismiss() {
        if (buyPoints.pack)
          analytics?.track('click_cancel', { ...tracked(buyPoints.pack), type: 'modal', name: 'purchasePoint' });
        buyPoints.onClose();
      },
    },
  };
}

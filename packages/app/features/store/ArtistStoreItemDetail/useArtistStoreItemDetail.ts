import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { toStoreAnalyticsItem } from '../shared/toStoreAnalyticsItem';
import { useBuyItem } from './useBuyItem';
import { useStoreItem } from './useStoreItem';

/** One item of an artist's store, and buying it. */
export function useArtistStoreItemDetail() {
  const { artistId = EnvironmentConfig.artistId, itemId = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const storeItem = useStoreItem(itemId);
  const { item } = storeItem;
  const buyItem = useBuyItem({ ...storeItem, artistId });

  const trackView = useEffectEvent(() => {
    if (item) {
      analytics?.track('view_item', { currency: 'JPY', value: item.price, items: [toStoreAnalyticsItem(item, artistId)] });
    }
  });
  // Once for each item, however often its record is updated.
  const shownId = item?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once both the item and analytics have loaded
  useEffect(() => trackView(), [shownId, analytics]);

  return { state: { ...storeItem, artistId, itemId, isLoggedIn: !!user, buyItem }, actions: {} };
}

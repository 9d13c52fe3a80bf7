import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from './useAnalytics';

/** Tracks the items that a list shows, each time it gets new data. */
export function useTrackViewItem<Data>(data: Data | null | undefined, toItems: (data: Data) => unknown[]) {
  const { analytics } = useAnalytics();
  const toShownItems = useEffectEvent(toItems);
  useEffect(() => {
    if (data) analytics?.track('view_item', { items: toShownItems(data) });
  }, [data, analytics]);
}

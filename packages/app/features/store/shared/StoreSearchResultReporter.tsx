import { useEffect, useEffectEvent } from 'react';
import { EmptyMessage } from '~/core/widgets/EmptyMessage';
import { useTranslator } from '~/locales/useTranslator';
import type { StoreItemSearchRecord } from './StoreItemCard';
import type { StoreSearch } from './useStoreSearch';

interface StoreSearchResultReporterProps {
  search: StoreSearch;
  /** Called once for each page that was found, an empty one too. */
  onCompleted: (items: StoreItemSearchRecord[], result: { page: number }) => void;
}

/** Calls `onCompleted` for each page of a store's list, and shows a message if the list is empty. */
export function StoreSearchResultReporter({ search, onCompleted }: StoreSearchResultReporterProps) {
  const { t } = useTranslator('storeRequestProvidableItemSearch');
  const { items, latest, list } = search;
  const report = useEffectEvent(onCompleted);
  useEffect(() => {
    if (latest) report(latest.items, { page: latest.number });
  }, [latest]);

  const isEmpty = !items.length && !list.loading && !list.onRetry;
  return <EmptyMessage>{isEmpty && t('itemEmpty')}</EmptyMessage>;
}

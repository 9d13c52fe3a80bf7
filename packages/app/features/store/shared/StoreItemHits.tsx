/*
 * Runs one store search and gives its result to two consumers. The infinite list turns `items`
 * into cards, and the reporter calls back for each page found, which becomes one `view_item_list`
 * event with that page's items and number. The reporter also shows the message for an empty
 * result.
 */
import Box from '@mui/material/Box';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { itemGrid } from '~/features/items/shared/itemGrid';
import { StoreItemCard, StoreItemCardSkeleton, type StoreItemSearchRecord } from './StoreItemCard';
import { StoreSearchResultReporter } from './StoreSearchResultReporter';
import { toStoreAnalyticsItem } from './toStoreAnalyticsItem';
import { type StoreSearchOptions, useStoreSearch } from './useStoreSearch';

interface StoreItemHitsProps extends StoreSearchOptions {
  /** The list's id and name in the `view_item_list` event; the store's by default. */
  listedAs?: { item_list_id: string; item_list_name: string };
}

const storeList = { item_list_id: 'artist_store_list', item_list_name: 'Artist Store Items' };

/**
 * Built once, when the module loads. The same nine fill the grid during the first load and stand
 * for the page to come.
 */
const placeholders = Array.from({ length: 9 }, (_, index) => <StoreItemCardSkeleton key={`to come ${index}`} />);

/** What an artist has for sale, in a grid that grows while the fan scrolls. */
export function StoreItemHits({ listedAs = storeList, ...options }: StoreItemHitsProps) {
  const { artistId, order } = options;
  const { analytics } = useAnalytics();
  const search = useStoreSearch(options);
  const { items, latest, list } = search;
  // Takes the items of a single page, since the page number goes into each of them: those of the
  // second page get `item_category4: 2`.
  const toAnalyticsItems = (shown: StoreItemSearchRecord[], page: number) =>
    shown.map((item) => toStoreAnalyticsItem(item, artistId, page));

  function onSelect() {
    analytics?.track('select_item', {
      ...storeList,
      item_list_id: `${storeList.item_list_id}_${artistId}`,
      items: latest && toAnalyticsItems(latest.items, latest.number),
    });
  }

  // The list is keyed by the order, so a change from `price_asc` to `price_desc` mounts a new list
  // instead of updating the old one.
  return (
    <>
      <InfiniteList
        key={order}
        {...list}
        nodes={items.map((item) => <StoreItemCard key={item.id} artistId={artistId} item={item} onClick={onSelect} />)}
        componentProps={itemGrid}
        component={Box}
        loadingComponent={<Box {...itemGrid}>{placeholders}</Box>}
        morePlaceholders={placeholders}
      />
      <StoreSearchResultReporter
        search={search}
        onCompleted={(shown, { page }) =>
          analytics?.track('view_item_list', { ...listedAs, items: toAnalyticsItems(shown, page) })
        }
      />
    </>
  );
}

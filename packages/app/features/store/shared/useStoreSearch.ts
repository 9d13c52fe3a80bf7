import { searchClient } from '~/core/search/searchClient';
import { searchFilters } from '~/core/search/searchFilters';
import { searchIndexNames } from '~/core/search/searchIndexNames';
import { useSearchHits } from '~/core/search/useSearchHits';
import type { StoreItemSearchRecord } from './StoreItemCard';

/** How a store is sorted; newest first when left out. */
export type StoreOrder = 'price_asc' | 'price_desc';

export interface StoreSearchOptions {
  artistId: string;
  order?: StoreOrder;
  keyword?: string;
  /** The item that is shown already. */
  itemIdToExclude?: string;
}

const indexes: Record<StoreOrder, string> = {
  price_asc: searchIndexNames.itemsPriceAsc,
  price_desc: searchIndexNames.itemsPriceDesc,
};

const client = searchClient();

/** What an artist has for sale. */
export function useStoreSearch({ artistId, order, keyword, itemIdToExclude }: StoreSearchOptions) {
  return useSearchHits<StoreItemSearchRecord>(client, {
    indexName: order ? indexes[order] : searchIndexNames.items,
    query: keyword,
    filters: (openedAt) => searchFilters.itemStoreArtist(artistId, openedAt, itemIdToExclude),
  });
}

export type StoreSearch = ReturnType<typeof useStoreSearch>;

import { getPlatform } from '~/core/device/platform';

interface StoreItem {
  id: string;
  title?: string | null;
  type?: string | null;
  price?: number | null;
}

/** A store item in the format of the analytics events. `page` is the page of the list that it was on, from 1. */
export const toStoreAnalyticsItem = ({ id, title, type, price }: StoreItem, artistId: string, page = 1) => ({
  item_id: id,
  item_name: title,
  item_category: 'store_item',
  item_category2: type,
  item_category3: getPlatform(),
  item_category4: page,
  item_category5: artistId,
  price,
});

import { analyticsItemCategory, analyticsItemListName } from '~/core/analytics/purchaseEvents';
import type { PurchasablePrepaidPointDetailFragment } from '~/data/documents/fragments/PurchasablePrepaidPointDetail.generated';

/** Points on sale for money. */
export type PointPack = PurchasablePrepaidPointDetailFragment;

/** A pack as analytics knows it. */
export const toPurchaseItem = ({ prepaidPointId, metadata, price }: PointPack) => ({
  item_category: analyticsItemCategory.prepaidPoint,
  item_category2: prepaidPointId,
  item_category3: metadata?.platform,
  item_list_name: analyticsItemListName.purchasablePrepaidPointList,
  item_id: metadata?.id,
  item_name: metadata?.id,
  price,
  quantity: 1,
});

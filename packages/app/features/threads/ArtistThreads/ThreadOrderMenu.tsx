/*
 * Offers the sort orders in a menu. `FilterMenu` works with positions, so the order is turned into
 * an index on the way in and back into an order on the way out.
 */
import { FilterMenu } from '~/core/widgets/FilterMenu';
import type { ArtistThreadChannelOrderBy } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Pairs of the server's value and its label key. Labels and values share their positions:
 * 'like_count' is found at index 2, and choosing index 2 reports 'like_count'.
 */
const orders = [
  ['created_at', 'newArrivalOrder'],
  ['recommend', 'recommendOrder'],
  ['like_count', 'likeOrder'],
  ['comment_count', 'commentCountOrder'],
] as const;

interface ThreadOrderMenuProps {
  orderBy: ArtistThreadChannelOrderBy | null;
  onOrderBy: (orderBy: ArtistThreadChannelOrderBy) => void;
}

export function ThreadOrderMenu({ orderBy, onOrderBy }: ThreadOrderMenuProps) {
  const { t } = useTranslator('artistThreads');
  // A null order matches no pair, so `findIndex` gives -1.
  return (
    <FilterMenu
      labels={orders.map(([, label]) => t(label))}
      value={orders.findIndex(([order]) => order === orderBy)}
      onChange={(index) => onOrderBy(orders[index][0])}
    />
  );
}

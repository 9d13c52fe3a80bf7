/*
 * Draws the items of a collection as a grid that loads further pages. The items come from the
 * paged edges, while the owned counts come from the collection's own `userCollection`, so the two
 * are matched entry by entry while rendering. The count and `userId` then decide which page a tile
 * opens.
 */
import Box from '@mui/material/Box';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { CollectionItemCard } from '~/features/items/shared/CollectionItemCard';
import { ItemGridSkeleton, itemGrid } from '~/features/items/shared/itemGrid';
import { chooseItemPage } from './chooseItemPage';
import type { PartialCollection } from './useCollectionDetail';

interface CollectionItemsGridProps {
  collection: PartialCollection;
  items: PartialCollection['collectionItems'];
  /** Whose collection it is; empty for the viewer's own. */
  userId: string;
  list: PagedList;
}

export function CollectionItemsGrid({ collection, items, userId, list }: CollectionItemsGridProps) {
  const { routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  const { id: collectionId = '', artistId, userCollection } = collection;
  // An entry without a record counts as 0, and so does every entry while `userCollection` is
  // missing; such tiles are drawn with `noItem`.
  const countOf = (entryId: string) => userCollection?.ownedItems?.find(({ itemId }) => itemId === entryId)?.ownedCount ?? 0;

  return (
    <InfiniteList
      {...list}
      // If the chosen label's items couldn't be loaded, those of the previous label must not be shown under its name.
      nodes={
        list.onRetry
          ? undefined
          : items?.edges.map(({ node: { id, item } }) => {
              // Without an item there is nothing to open: the tile gets no link, and a click is
              // tracked with an empty `itemId`.
              const itemId = item?.id;
              const ownedCount = countOf(id);
              // With 2 copies, an empty `userId` gives OwnedItemDetail and 'u1' gives
              // UserItemDetail; with 0 copies both give CollectionItemDetail.
              const page = routerPages[chooseItemPage(ownedCount > 0, userId)];
              const select = {
                applicationKey: EnvironmentConfig.applicationKey,
                artistId,
                collectionId,
                itemId: itemId ?? '',
                name: 'collectionDetail',
              };
              return (
                <CollectionItemCard
                  key={id}
                  item={item}
                  noItem={ownedCount === 0}
                  ownedCount={ownedCount}
                  href={itemId ? generatePath(page, { itemId, collectionId, userId }) : undefined}
                  onClick={() => analytics?.track('click_select', select)}
                />
              );
            })
      }
      component={Box}
      componentProps={itemGrid}
      loadingComponent={<ItemGridSkeleton count={9} />}
    />
  );
}

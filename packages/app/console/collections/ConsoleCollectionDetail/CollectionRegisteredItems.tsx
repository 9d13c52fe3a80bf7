/*
 * Shows the items of a collection as a grid that loads page by page. Each card links to the item's
 * page in the console and carries the count that the user owns. The entries come from the
 * collection, while `list` supplies the paging state.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { CollectionItemCard } from '~/features/items/shared/CollectionItemCard';
import { ItemGridSkeleton, itemGrid } from '~/features/items/shared/itemGrid';
import { useTranslator } from '~/locales/useTranslator';
import { createButtonSpace } from '../../shell/CreateButton';
import type { ConsoleCollection } from './useConsoleCollectionDetail';

interface CollectionRegisteredItemsProps {
  collection: ConsoleCollection;
  list: PagedList;
}

export function CollectionRegisteredItems({ collection, list }: CollectionRegisteredItemsProps) {
  const { t } = useTranslator('consoleCollectionDetail');
  const { routerPages, generatePath } = useRouter();
  const { collectionItems, userCollection } = collection;
  // Owned items refer to the entry in the collection, not to the item in it, so this takes the
  // `id` of the node. It gives undefined for an entry that isn't owned.
  const countOf = (entryId: string) => userCollection?.ownedItems?.find(({ itemId }) => itemId === entryId)?.ownedCount;

  // An entry may lack its item, and its card then has no link. The empty block at the end lets the
  // last row scroll clear of the floating create button.
  return (
    <Box component="section" sx={{ px: 5, pt: 4 }}>
      {!list.loading && (
        <Typography variant="h4" component="h3" sx={{ pb: 4 }}>
          {t('registeredItem')}
        </Typography>
      )}
      <InfiniteList
        {...list}
        nodes={collectionItems?.edges.map(({ node: { id, item } }) => (
          <CollectionItemCard
            key={id}
            item={item}
            ownedCount={countOf(id)}
            href={item ? generatePath(routerPages.ConsoleItemDetail, { itemId: item.id }) : undefined}
          />
        ))}
        component={Box}
        componentProps={itemGrid}
        emptyMessage={t('emptyItemMessage')}
        loadingComponent={<ItemGridSkeleton count={9} />}
      />
      <div style={{ height: createButtonSpace }} />
    </Box>
  );
}

/*
 * Shows the fan's portfolio as a grid of item cards with the number owned and a link to the item's
 * detail page. The hook supplies the paged edges and the list props; the list is given `Box` as
 * its component, which carries the shared grid styles.
 */
import Box from '@mui/material/Box';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionItemCard } from '../shared/CollectionItemCard';
import { ItemGridSkeleton, itemGrid } from '../shared/itemGrid';
import { useMyOwnedItems } from './useMyOwnedItems';

export function MyOwnedItemsTemplate({ state }: ViewProps<typeof useMyOwnedItems>) {
  const { t } = useTranslator('ownedItems');
  const { routerPages, generatePath } = useRouter();
  // `pt` comes after the shared grid styles and so replaces a `pt` set there. The 24 placeholders
  // match the hook's page limit of 24. A portfolio without an item gets no link.
  return (
    <PageFrame page="MyOwnedItems" margin header={{ title: t('title') }}>
      <InfiniteList
        {...state.list}
        nodes={state.portfolios?.edges.map(({ node: { item, number } }) => (
          <CollectionItemCard
            key={item?.id}
            item={item}
            ownedCount={number}
            href={item ? generatePath(routerPages.OwnedItemDetail, { itemId: item.id }) : undefined}
          />
        ))}
        component={Box}
        componentProps={{ sx: { ...itemGrid.sx, pt: 4 } }}
        emptyMessage={t('portfolioEmptyMessage')}
        loadingComponent={<ItemGridSkeleton count={24} />}
      />
    </PageFrame>
  );
}

export const MyOwnedItemsContainer = createContainer(useMyOwnedItems, MyOwnedItemsTemplate);

/*
 * Maps the portfolios loaded so far to item cards in an infinite list, whose paging props come
 * ready-made in `list`. Each card links to that item's page for the same user.
 */
import Box from '@mui/material/Box';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionItemCard } from '../shared/CollectionItemCard';
import { ItemGridSkeleton, itemGrid } from '../shared/itemGrid';
import type { useUserOwnedItems } from './useUserOwnedItems';

type State = ReturnType<typeof useUserOwnedItems>['state'];

export function UserOwnedItemsGrid({ userId, portfolios, list }: Pick<State, 'userId' | 'portfolios' | 'list'>) {
  const { t } = useTranslator('userOwnedItems');
  // Until `portfolios` is there, `nodes` is undefined rather than an empty array, which keeps "not
  // loaded" distinct from "owns nothing". A portfolio without an item gets a card without a link.
  const { routerPages, generatePath } = useRouter();
  return (
    <InfiniteList
      {...list}
      nodes={portfolios?.edges.map(({ node: { item, number } }) => (
        <CollectionItemCard
          key={item?.id}
          item={item}
          ownedCount={number}
          href={item ? generatePath(routerPages.UserItemDetail, { userId, itemId: item.id }) : undefined}
        />
      ))}
      component={Box}
      componentProps={itemGrid}
      emptyMessage={t('userOwnedItemEmptyMessage')}
      loadingComponent={<ItemGridSkeleton count={9} />}
    />
  );
}

/*
 * Shows the artist's collections as an endless list, with a menu for the order and a button to
 * create another. The hook supplies the page, the list state and the order; choosing an entry in
 * the menu calls onSort, which changes the order and with it the query.
 */
import Box from '@mui/material/Box';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FilterMenu } from '~/core/widgets/FilterMenu';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { CreateButton } from '../../shell/CreateButton';
import { ConsoleCollectionCard } from './ConsoleCollectionCard';
import { ConsoleCollectionCardSkeleton } from './ConsoleCollectionCardSkeleton';
import { orders, useConsoleCollections } from './useConsoleCollections';

export function ConsoleCollectionsTemplate({ state, onSort }: ViewProps<typeof useConsoleCollections>) {
  const { t } = useTranslator('consoleCollections');
  const { routerPages } = useRouter();
  // The order is a position in orders, the same array that yields the menu's labels, so labels,
  // value and the index given to onSort always agree.
  const { collections, list, order } = state;
  // Only a list that has finished loading, has no next page and is empty goes without the menu, as
  // there is nothing to sort. Counting loading in keeps the menu in place meanwhile.
  const hasMenu = list.loading || list.hasNextPage || !!collections?.edges.length;

  return (
    <ConsoleScreenLayout
      page="ConsoleCollections"
      isFullScreen={false}
      hasFooter
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleDashboard }}
    >
      <Box sx={{ pt: 4 }}>{hasMenu && <FilterMenu labels={orders.map((name) => t(name))} value={order} onChange={onSort} />}</Box>
      <CreateButton href={routerPages.ConsoleCollectionCreate} />
      <InfiniteList
        {...list}
        nodes={collections?.edges.map(({ node }) => <ConsoleCollectionCard key={node.id} collection={node} />)}
        componentProps={{ spacing: 6 }}
        emptyMessage={t('emptyMessage')}
        loadingComponent={<ConsoleCollectionCardSkeleton count={4} />}
      />
    </ConsoleScreenLayout>
  );
}

export const ConsoleCollectionsContainer = createContainer(useConsoleCollections, ConsoleCollectionsTemplate);

/*
 * Shows the orders as a list of cards that loads page by page, in a layout whose way back leads to
 * the items. The hook's state comes in through the container: its list part is spread into
 * InfiniteList, and its orders are turned into the cards.
 */
import Box from '@mui/material/Box';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { ItemOrderCard } from './ItemOrderCard';
import { ItemOrderCardSkeleton } from './ItemOrderCardSkeleton';
import { useConsoleItemOrders } from './useConsoleItemOrders';

/**
 * As long as there is no page, nodes is undefined and not an empty array, so the two cases stay
 * distinct for InfiniteList.
 */
export function ConsoleItemOrdersTemplate({ state }: ViewProps<typeof useConsoleItemOrders>) {
  const { t } = useTranslator('consoleItemOrders');
  const { routerPages } = useRouter();
  return (
    <ConsoleScreenLayout
      page="ConsoleItemOrders"
      margin
      isFullScreen={false}
      hasFooter
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleItems }}
    >
      <Box sx={{ pt: 5 }}>
        <InfiniteList
          {...state.list}
          nodes={state.orders?.edges.map(({ node }) => <ItemOrderCard key={node.id} order={node} />)}
          componentProps={{ spacing: 5 }}
          emptyMessage={t('emptyData')}
          loadingComponent={<ItemOrderCardSkeleton count={4} />}
        />
      </Box>
    </ConsoleScreenLayout>
  );
}

export const ConsoleItemOrdersContainer = createContainer(useConsoleItemOrders, ConsoleItemOrdersTemplate);

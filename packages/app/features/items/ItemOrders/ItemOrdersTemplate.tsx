/*
 * Lists the fan's item orders, one row for each edge. The paging props come ready from the hook
 * and are spread in first, so the props written after them take precedence. While there is no
 * page, `nodes` is undefined rather than an empty array.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ItemOrderRow } from './ItemOrderRow';
import { ItemOrdersSkeleton } from './ItemOrdersSkeleton';
import { useItemOrders } from './useItemOrders';

export function ItemOrdersTemplate({ state }: ViewProps<typeof useItemOrders>) {
  const { t } = useTranslator('itemOrders');
  return (
    <PageFrame page="ItemOrders" margin header={{ title: t('title') }}>
      <InfiniteList
        {...state.list}
        nodes={state.orders?.edges.map(({ node }) => <ItemOrderRow key={node.id} item={node} />)}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('noItem')}
        loadingComponent={<ItemOrdersSkeleton fullWidth />}
      />
    </PageFrame>
  );
}

export const ItemOrdersContainer = createContainer(useItemOrders, ItemOrdersTemplate);

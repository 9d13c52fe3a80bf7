import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ItemOrderRow } from './ItemOrderRow';
import { ItemOrdersSkeleton } from './ItemOrdersSkeleton';
import type { useItemOrders } from './useItemOrders';

export function ItemOrdersTemplate({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useItemOrders>) {
  const { t } = useTranslator('itemOrders');
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.ItemOrders} />
        <InfiniteList
          nodes={state.itemOrders?.edges.map(({ node }) => <ItemOrderRow key={node.id} item={node} />)}
          loading={state.loading}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMore}
          onLoadAgain={state.failed ? onLoadAgain : undefined}
          componentProps={{ spacing: 5 }}
          emptyMessage={t('noItem')}
          loadingComponent={<ItemOrdersSkeleton fullWidth />}
        />
      </BaseLayout>
    </SafeAreaContainer>
  );
}

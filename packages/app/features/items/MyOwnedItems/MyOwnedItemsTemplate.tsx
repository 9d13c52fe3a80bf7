import Box from '@mui/material/Box';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionItemCard } from '../shared/CollectionItemCard';
import { ItemGridSkeleton, itemGrid } from '../shared/itemGrid';
import type { useMyOwnedItems } from './useMyOwnedItems';

export function MyOwnedItemsTemplate({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useMyOwnedItems>) {
  const { t } = useTranslator('ownedItems');
  const { routerNames, routerPages, generatePath } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.MyOwnedItems} />
        <InfiniteList
          nodes={state.organizationPortfolios?.edges.map(({ node: { item, number } }) => (
            <CollectionItemCard
              key={item?.id}
              item={item}
              ownedCount={number}
              href={generatePath(routerPages.OwnedItemDetail, { itemId: item?.id ?? '' })}
            />
          ))}
          loading={state.loading}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMore}
          onLoadAgain={state.failed ? onLoadAgain : undefined}
          component={Box}
          componentProps={itemGrid}
          emptyMessage={t('portfolioEmptyMessage')}
          loadingComponent={<ItemGridSkeleton count={24} />}
        />
      </BaseLayout>
    </SafeAreaContainer>
  );
}

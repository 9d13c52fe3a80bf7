/*
 * Lists the fan's point transactions on a full-screen page and fetches further ones as the list
 * asks for them. Paging and failure are tracked by the hook; this side turns each edge into a row.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { PointTransactionRow } from './PointTransactionRow';
import type { usePointOrders } from './usePointOrders';

export function PointOrdersTemplate({ state, onFetchMore, onLoadAgain }: ViewProps<typeof usePointOrders>) {
  const { t } = useTranslator('prepaidPointOrders');
  const { routerNames } = useRouter();
  // Until the first answer the nodes are undefined and not an empty list, which keeps "not loaded"
  // apart from "no transactions". The reload action is passed on only after a failure.
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.PointOrders} />
        <InfiniteList
          nodes={state.prepaidPointTransactions?.edges.map(({ node }) => (
            <PointTransactionRow key={node.id} transaction={node} />
          ))}
          loading={state.loading}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMore}
          onLoadAgain={state.failed ? onLoadAgain : undefined}
          componentProps={{ spacing: 0 }}
          emptyMessage={t('prepaidPointEmptyMessage')}
        />
      </BaseLayout>
    </SafeAreaContainer>
  );
}

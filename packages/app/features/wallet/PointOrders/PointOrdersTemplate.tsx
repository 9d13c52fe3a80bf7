/*
 * Shows the history of the fan's points as an endless list. `usePointOrders` supplies the
 * transactions loaded so far and the props that drive `InfiniteList`; the template turns each
 * transaction into a `PointTransactionRow`, keyed by its id.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { PointTransactionRow } from './PointTransactionRow';
import { usePointOrders } from './usePointOrders';

export function PointOrdersTemplate({ state }: ViewProps<typeof usePointOrders>) {
  const { t } = useTranslator('prepaidPointOrders');
  // `nodes` is undefined until there is a page, which differs from the empty array of a fan
  // without transactions.
  return (
    <PageFrame page="PointOrders" header={{ title: t('title') }}>
      <InfiniteList
        {...state.list}
        nodes={state.orders?.edges.map(({ node }) => <PointTransactionRow key={node.id} transaction={node} />)}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('prepaidPointEmptyMessage')}
      />
    </PageFrame>
  );
}

export const PointOrdersContainer = createContainer(usePointOrders, PointOrdersTemplate);

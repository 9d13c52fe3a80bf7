/*
 * Lists the fan's gacha ticket orders on a full screen with a way back. The hook supplies the rows
 * and the paging state, and InfiniteList calls back into the hook for further pages.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TicketOrderRow } from './TicketOrderRow';
import type { useTicketOrders } from './useTicketOrders';

/**
 * The list gets `onLoadAgain` only after a failure that left no data at all. Once some orders are
 * loaded, `failed` is false and the handler stays undefined, even if a later request fails.
 */
export function TicketOrdersTemplate({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useTicketOrders>) {
  const { t } = useTranslator('ticketOrders');
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.TicketOrders} />
        <InfiniteList
          nodes={state.gachaTicketOrders?.edges.map(({ node }) => <TicketOrderRow key={node.id} order={node} />)}
          loading={state.loading}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMore}
          onLoadAgain={state.failed ? onLoadAgain : undefined}
          componentProps={{ spacing: 0 }}
        />
      </BaseLayout>
    </SafeAreaContainer>
  );
}

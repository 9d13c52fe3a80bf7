/*
 * Renders the fan's ticket orders as an endless list inside the page frame. The hook supplies the
 * loaded orders and the list's paging props, and the container binds it to the template.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TicketOrderRow } from './TicketOrderRow';
import { useTicketOrders } from './useTicketOrders';

/**
 * Until there are orders, `nodes` is `undefined`, which differs from the empty array of an answer
 * without any.
 */
export function TicketOrdersTemplate({ state }: ViewProps<typeof useTicketOrders>) {
  const { t } = useTranslator('ticketOrders');
  return (
    <PageFrame page="TicketOrders" header={{ title: t('title') }}>
      <InfiniteList
        {...state.list}
        nodes={state.orders?.edges.map(({ node }) => <TicketOrderRow key={node.id} order={node} />)}
        componentProps={{ spacing: 0 }}
      />
    </PageFrame>
  );
}

export const TicketOrdersContainer = createContainer(useTicketOrders, TicketOrdersTemplate);

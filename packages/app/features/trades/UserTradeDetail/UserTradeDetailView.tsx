/*
 * Shows one trade with its messages, from the state that useUserTradeDetail supplies. The trade
 * and the messages are drawn independently: a skeleton stands in for the card until there is a
 * trade, and the list has three of its own for loading. The deadline appears only while the trade
 * is open.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TradeDeadlineNotice } from '../shared/TradeDeadlineNotice';
import { TradeDetailCard } from '../shared/TradeDetailCard';
import { TradeMessageRow } from '../shared/TradeMessageRow';
import { TradeDetailCardSkeleton, TradeMessageSkeleton } from '../shared/TradeSkeletons';
import { isOpen, titleOf } from '../shared/tradeStatus';
import { useUserTradeDetail } from './useUserTradeDetail';

/** A trade as every signed-in fan may see it, without the actions of its two parties. */
export function UserTradeDetailView({ state }: ViewProps<typeof useUserTradeDetail>) {
  const { t } = useTranslator('userTradeDetail');
  const { trade, messages, currentUser } = state;
  // Without a trade there is no status yet, so the title may be undefined; the header then gets it
  // untranslated.
  const title = titleOf(trade?.status);

  return (
    <PageFrame page="UserTradeDetail" failure={state.failure} header={{ type: 'modal', title: title && t(title) }}>
      {trade && isOpen(trade.status) && <TradeDeadlineNotice trade={trade} t={t} />}
      {trade ? <TradeDetailCard trade={trade} myUserId={currentUser?.uid ?? ''} /> : <TradeDetailCardSkeleton />}
      <InfiniteList
        {...state.list}
        nodes={messages?.edges.map(({ node }) => <TradeMessageRow key={node.id} message={node} />)}
        componentProps={{ spacing: 0 }}
        loadingComponent={
          <>
            <TradeMessageSkeleton />
            <TradeMessageSkeleton />
            <TradeMessageSkeleton />
          </>
        }
      />
    </PageFrame>
  );
}

/**
 * Joins the hook to the view, whose props are typed from the same hook, so a change to the
 * returned state shows up as a type error in the view.
 */
export const UserTradeDetailContainer = createContainer(useUserTradeDetail, UserTradeDetailView);

/*
 * Shows one trade with its messages, and the means to write or to settle it while it is open. The
 * message row lies in the scrolling page, whereas the composer and the action bar belong to the
 * bar of the surrounding screen. What they share is therefore kept here: whether the fan is
 * composing, and a reference to the row's element. Replies and the other actions go straight to
 * `useMyTradeDetail`.
 */
import { useRef, useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TradeDeadlineNotice } from '../shared/TradeDeadlineNotice';
import { TradeDetailCard } from '../shared/TradeDetailCard';
import { TradeMessageRow } from '../shared/TradeMessageRow';
import { TradeDetailCardSkeleton, TradeMessageSkeleton } from '../shared/TradeSkeletons';
import { isOpen, partyTitleOf } from '../shared/tradeStatus';
import { SendMessageRow } from './SendMessageRow';
import { TradeActionBar } from './TradeActionBar';
import { TradeComposer } from './TradeComposer';
import { useMyTradeDetail } from './useMyTradeDetail';

/** One of the fan's own trades. While it is open, both parties can send messages, and either can end it. */
export function MyTradeDetailView({ state, onReply, ...actions }: ViewProps<typeof useMyTradeDetail>) {
  const { t } = useTranslator('myTradeDetail');
  const { trade, messages, list, user, myUserId, isMyRequest, failure } = state;
  // Set by the row, which toggles it, and by the composer, which can only close it. While it is
  // true, the action bar is hidden.
  const [composing, setComposing] = useState(false);
  // Lets the composer reach the row's element, though the two are rendered in different branches.
  const sendMessageRow = useRef<HTMLDivElement>(null);
  // Worked out anew from the status on each render, so the composer, the action bar and the
  // deadline notice disappear together once the trade is no longer open.
  const canSettle = isOpen(trade?.status);

  // `actions` holds everything the hook offers except `onReply`, which goes to the composer alone.
  const bar = (
    <>
      {canSettle && (
        <>
          <TradeComposer
            open={composing}
            userId={myUserId}
            toggle={sendMessageRow}
            onReply={onReply}
            onClose={() => setComposing(false)}
          />
          <TradeActionBar isMyRequest={isMyRequest} hidden={composing} {...actions} />
        </>
      )}
    </>
  );
  // Card and messages load visibly apart: a skeleton stands in for the card until the trade is
  // there. The message row is already shown while the list loads, which keeps its place, but stays
  // disabled until there are messages; after loading, only an open trade keeps it.
  return (
    <TabScreen bar={bar}>
      <PageFrame
        page="MyTradeDetail"
        failure={failure}
        header={{ type: 'modal', title: t(partyTitleOf(trade?.status, isMyRequest)) }}
      >
        {trade && canSettle && <TradeDeadlineNotice trade={trade} t={t} />}
        {trade ? <TradeDetailCard trade={trade} myUserId={myUserId} /> : <TradeDetailCardSkeleton />}
        <InfiniteList
          {...list}
          nodes={messages?.edges.map(({ node }) => <TradeMessageRow key={node.id} message={node} />)}
          // Neither a link that takes the focus nor a new message may lie behind the row below.
          componentProps={{ spacing: 0, sx: { 'a, article': { scrollMarginBottom: 72 } } }}
          loadingComponent={<TradeMessageSkeleton />}
        />
        {(canSettle || list.loading) && (
          <SendMessageRow
            ref={sendMessageRow}
            avatarUri={user?.avatar?.smallUri}
            disabled={!messages}
            open={composing}
            onClick={() => setComposing(!composing)}
          />
        )}
      </PageFrame>
    </TabScreen>
  );
}

export const MyTradeDetailContainer = createContainer(useMyTradeDetail, MyTradeDetailView);

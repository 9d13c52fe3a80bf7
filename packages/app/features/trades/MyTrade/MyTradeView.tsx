/*
 * Splits the fan's trades into two tabs, those requested by others and those requested by the fan.
 * The tab and the filter come from `useMyTrade`, and a change of either goes back to it as an
 * index. Both tabs use the same list component with a different hook.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { useTranslator } from '~/locales/useTranslator';
import { myTradeSegments } from '../shared/tradeStatus';
import { MyTradeSegmentList } from './MyTradeSegmentList';
import { useMyTrade } from './useMyTrade';
import { useAppliedTrades, useReceivedTrades } from './useSegmentTrades';

export function MyTradeView({ state, onChangeSegment, onChangeStatus }: ViewProps<typeof useMyTrade>) {
  const { t } = useTranslator('myTrade');
  // Everything but the segment goes to both lists, so they share one filter group.
  const { segment, ...list } = state;
  // Labels, panels and `myTradeSegments` are linked by position alone and must keep the same
  // order.
  return (
    <PageFrame page="MyTrade" header={{ title: t('title') }}>
      <FullWidthTabs
        labels={[t('tradesFiled'), t('tradeApplied')]}
        value={myTradeSegments.indexOf(segment)}
        onChange={onChangeSegment}
        disableAnimateTransitions
      >
        <MyTradeSegmentList {...list} useTrades={useReceivedTrades} onChangeStatus={onChangeStatus} />
        <MyTradeSegmentList {...list} useTrades={useAppliedTrades} onChangeStatus={onChangeStatus} />
      </FullWidthTabs>
    </PageFrame>
  );
}

export const MyTradeContainer = createContainer(useMyTrade, MyTradeView);

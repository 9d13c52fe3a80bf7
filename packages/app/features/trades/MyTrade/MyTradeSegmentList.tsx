/*
 * Shows one segment of the fan's trades below a filter menu. Which trades these are depends on the
 * hook passed in, so the same component serves both segments.
 */
import Box from '@mui/material/Box';
import { FilterMenu } from '~/core/widgets/FilterMenu';
import { useTranslator } from '~/locales/useTranslator';
import { TradeCardList } from '../shared/TradeCardList';
import type { useMyTrade } from './useMyTrade';
import type { useAppliedTrades } from './useSegmentTrades';

interface MyTradeSegmentListProps extends Omit<ReturnType<typeof useMyTrade>['state'], 'segment'> {
  /**
   * Called as a hook, so it must stay the same for as long as the component is mounted.
   */
  useTrades: typeof useAppliedTrades;
  /**
   * Gets a position in `groups`, not the name of a group.
   */
  onChangeStatus: (index: number) => void;
}

export function MyTradeSegmentList({ useTrades, group, groups, myUserId, onChangeStatus }: MyTradeSegmentListProps) {
  const { t } = useTranslator('myTrade');
  const { trades, list } = useTrades(group);
  return (
    <Box sx={{ px: 5, py: 3 }}>
      <FilterMenu labels={groups.map((name) => t(name))} value={groups.indexOf(group)} onChange={onChangeStatus} />
      <TradeCardList list={list} trades={trades} myUserId={myUserId} page="MyTradeDetail" emptyMessage={t('tradeEmptyMessage')} />
    </Box>
  );
}

/*
 * Shows one segment of the user's own trades, with a menu that filters them by group. The hook
 * passed as useTrades reads the trades of the chosen group, so one component serves several
 * segments.
 */
import Stack from '@mui/material/Stack';
import Box from '@mui/material/Box';
import { useRouter } from '~/core/router/useRouter';
import { FilterMenu } from '~/core/widgets/FilterMenu';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TradeBoxCard } from '../shared/trade/TradeBoxCard';
import { TradeBoxCardSkeleton } from '../shared/trade/TradeSkeletons';
import type { useMyTrade } from './useMyTrade';
import type { useAppliedTrades } from './useSegmentTrades';

export interface MyTradeSegmentListProps extends Omit<ReturnType<typeof useMyTrade>['state'], 'segment'> {
  /**
   * A hook handed in as a prop. It must stay the same while the component is mounted, because
   * React ties a hook's state to the order of calls; another segment needs its own mount, for
   * example through a different key.
   */
  useTrades: typeof useAppliedTrades;
  onChangeStatus: (index: number) => void;
}

export function MyTradeSegmentList({ useTrades, group, groups, myUserId, onChangeStatus }: MyTradeSegmentListProps) {
  const { t } = useTranslator('myTrade');
  const { routerPages, generatePath } = useRouter();
  const { trades, list } = useTrades(group);
  // The menu works with positions in groups, so onChangeStatus gets an index and the caller must
  // look it up in that same order.
  return (
    <Box sx={{ px: 5, py: 3 }}>
      <FilterMenu labels={groups.map((name) => t(name))} value={groups.indexOf(group)} onChange={onChangeStatus} />
      <InfiniteList
        {...list}
        nodes={trades?.map((trade) => (
          <TradeBoxCard
            key={trade.id}
            fullWidth
            trades={trade}
            myUserId={myUserId}
            href={generatePath(routerPages.MyTradeDetail, { tradeNegotiationId: trade.id })}
          />
        ))}
        emptyMessage={t('tradeEmptyMessage')}
        loadingComponent={
          <Stack spacing={4}>
            <TradeBoxCardSkeleton fullWidth />
            <TradeBoxCardSkeleton fullWidth />
            <TradeBoxCardSkeleton fullWidth />
          </Stack>
        }
      />
    </Box>
  );
}

/*
 * Turns a page of trades into cards within an infinite list. The paging state goes through to
 * InfiniteList untouched, and each card gets its link from the chosen page and the trade's id.
 */
import Stack from '@mui/material/Stack';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import type { TradeBoxFragment } from './TradeBox.generated';
import { TradeBoxCard } from './TradeBoxCard';
import { TradeBoxCardSkeleton } from './TradeSkeletons';

interface TradeCardListProps {
  list: PagedList;
  /**
   * Undefined is passed on as undefined nodes, so InfiniteList can tell it from an empty array.
   */
  trades: readonly TradeBoxFragment[] | undefined;
  /** Empty for guests. */
  myUserId: string;
  /** Where a card leads. */
  page: 'MyTradeDetail' | 'UserTradeDetail';
  emptyMessage: string;
}

export function TradeCardList({ list, trades, myUserId, page, emptyMessage }: TradeCardListProps) {
  // The page prop is a key of routerPages, so both targets have to take the same
  // tradeNegotiationId parameter.
  const { routerPages, generatePath } = useRouter();
  return (
    <InfiniteList
      {...list}
      nodes={trades?.map((trade) => (
        <TradeBoxCard
          key={trade.id}
          fullWidth
          trades={trade}
          href={generatePath(routerPages[page], { tradeNegotiationId: trade.id })}
          myUserId={myUserId}
        />
      ))}
      emptyMessage={emptyMessage}
      loadingComponent={
        <Stack spacing={4}>
          <TradeBoxCardSkeleton fullWidth />
          <TradeBoxCardSkeleton fullWidth />
          <TradeBoxCardSkeleton fullWidth />
        </Stack>
      }
    />
  );
}

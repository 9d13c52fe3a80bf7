import { type PagedList, usePagedList } from '~/core/widgets/usePagedList';
import type { TradeBoxFragment } from '../shared/TradeBox.generated';
import { type MyTradeStatusGroup, myTradeStatusGroups } from '../shared/tradeStatus';
import { MyRequestsDocument } from './MyRequests.generated';
import { FetchNewMyTradeDocument, MyTradeDocument } from './MyTrade.generated';

interface SegmentTrades {
  trades: TradeBoxFragment[] | undefined;
  list: PagedList;
}

/** What others asked the fan for. */
export function useReceivedTrades(group: MyTradeStatusGroup): SegmentTrades {
  const variables = { status: myTradeStatusGroups.candidate[group] };
  const { page, list, previousData } = usePagedList(MyTradeDocument, (data) => data.tradeMyCandidates, {
    variables,
    fetchNew: { query: FetchNewMyTradeDocument, variables: { ...variables, pageInput: { limit: 30 } } },
  });
  // The cards stay until those of another choice are there.
  const shown = page ?? (list.loading ? previousData?.tradeMyCandidates : undefined);
  return { trades: shown?.edges.flatMap(({ node }) => node.tradeNegotiation ?? []), list };
}

/** What the fan asked others for. */
export function useAppliedTrades(group: MyTradeStatusGroup): SegmentTrades {
  const variables = { status: myTradeStatusGroups.request[group] };
  const { page, list, previousData } = usePagedList(MyRequestsDocument, (data) => data.tradeNegotiationsMyRequests, {
    variables,
  });
  const shown = page ?? (list.loading ? previousData?.tradeNegotiationsMyRequests : undefined);
  return { trades: shown?.edges.map(({ node }) => node), list };
}

import { type PagedList, usePagedList } from '~/core/widgets/usePagedList';
import type { TradeBoxFragment } from '../shared/TradeBox.generated';
import { type MyTradeStatusGroup, myTradeStatusGroups } from '../shared/tradeStatus';
import { MyRequestsDocument } from './MyRequests.generated';
import { FetchNewMyTradeDocument, MyTradeDocument } from './MyTrade.generated';

interface SegmentTrades {
  trades: TradeBoxFragment[] | undefined;
  list: PagedList;
}

/** The trades that others have requested from the fan. */
export function useReceivedTrades(group: MyTradeStatusGroup): SegmentTrades {
  const variables = { status: myTradeStatusGroups.candidate[group] };
  const { page, list, previousData } = usePagedList(MyTradeDocument, (data) => data.tradeMyCandidates, {
    variables,
    fetchNew: { query: FetchNewMyTradeDocument, variables: { ...variables, pageInput: { limit: 30 } } },
  });
  // After a change of the filter, the previous cards stay until the new ones are loaded.
  const shown = page ?? (list.loading ? previousData?.tradeMyCandidates : undefined);
  return { trades: shown?.edges.flatMap(({ node }) => node.tradeNegotiation ?? []), list };
}

/** The trades that the fan has requested from others. */
export function useAppliedTrades(group: MyTradeStatusGroup): SegmentTrades {
  const variables = { status: myTradeStatusGroups.request[group] };
  const { page, list, previousData } = usePagedList(MyRequestsDocument, (data) => data.tradeNegotiationsMyRequests, {
    variables,
  });
  const shown = page ?? (list.loading ? previousData?.tradeNegotiationsMyRequests : undefined);
  return { trades: shown?.edges.map(({ node }) => node), list };
}

import type { TypedDocumentNode } from '@apollo/client';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { type QueryResult, useQuery } from '~/data/client/useQuery';
import type { PageInput } from '~/data/types/schema.generated';
import type { TradeBoxFragment } from './TradeBox.generated';
import type { TradeThreadFragment } from './TradeThread.generated';

/** A trade that is shown while its deadline and messages are still loading: the cache has what the list's card showed of it. */
export type PartialTrade = TradeBoxFragment & Partial<TradeThreadFragment>;

interface PartialData {
  tradeNegotiation?: Partial<TradeThreadFragment> | null;
}

type Variables = { tradeNegotiationId: string; pageInput?: PageInput | null };

const hasCardData = (trade: Partial<TradeThreadFragment> | null | undefined): trade is PartialTrade =>
  !!trade?.request && !!trade.candidates;

/** The trade of the current URL, with its messages page by page. */
export function useTradeThread<Data extends { tradeNegotiation: TradeThreadFragment | null }>(
  document: TypedDocumentNode<Data, Variables>,
) {
  const { tradeNegotiationId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const answer = useQuery(document, {
    variables: { tradeNegotiationId },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    // If there is no trade to show, the page itself shows the error.
    onError: (error) => trade && showError(error),
  }) as unknown as QueryResult<Partial<Data> & PartialData, Variables>;
  const { page: messages, list } = usePages(answer, ({ tradeNegotiation }) => tradeNegotiation?.comments, { furtherLimit: 30 });
  const { data } = answer;
  const trade = hasCardData(data?.tradeNegotiation) ? data.tradeNegotiation : undefined;

  return {
    tradeNegotiationId,
    data,
    trade,
    messages,
    list,
    failure: getLoadFailure(answer, trade),
  };
}

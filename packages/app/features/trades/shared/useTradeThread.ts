import type { TypedDocumentNode } from '@apollo/client';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { type QueryResult, useQuery } from '~/data/client/useQuery';
import type { PageInput } from '~/data/types/schema.generated';
import type { TradeBoxFragment } from './TradeBox.generated';
import type { TradeThreadFragment } from './TradeThread.generated';

/** A trade from the list that the fan came from is cached with what its card shows; deadline and messages are still loading. */
export type KnownTrade = TradeBoxFragment & Partial<TradeThreadFragment>;

interface Known {
  tradeNegotiation?: Partial<TradeThreadFragment> | null;
}

type Variables = { tradeNegotiationId: string; pageInput?: PageInput | null };

const isDrawable = (trade: Partial<TradeThreadFragment> | null | undefined): trade is KnownTrade =>
  !!trade?.request && !!trade.candidates;

/** The trade that the address names, with its messages page by page. */
export function useTradeThread<Data extends { tradeNegotiation: TradeThreadFragment | null }>(
  document: TypedDocumentNode<Data, Variables>,
) {
  const { tradeNegotiationId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const answer = useQuery(document, {
    variables: { tradeNegotiationId },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    // Without anything to show, the page itself says so.
    onError: (error) => trade && showError(error),
  }) as unknown as QueryResult<Partial<Data> & Known, Variables>;
  const { page: messages, list } = usePages(answer, ({ tradeNegotiation }) => tradeNegotiation?.comments, { furtherLimit: 30 });
  const { data } = answer;
  const trade = isDrawable(data?.tradeNegotiation) ? data.tradeNegotiation : undefined;

  return {
    tradeNegotiationId,
    data,
    trade,
    messages,
    list,
    failure: getLoadFailure(answer, trade),
  };
}

/*
 * Gathers the state and the actions of the trade screen in one object. The thread hook supplies
 * the data, and the message and settle hooks both get the same trade and the same refetch
 * function, so each of them can bring the screen up to date.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useTradeThread } from '../shared/useTradeThread';
import { MyTradeDetailDocument } from './MyTradeDetail.generated';
import { useSendMessage } from './useSendMessage';
import { useSettleTrade } from './useSettleTrade';

export function useMyTradeDetail() {
  const { user: currentUser } = useCurrentUser();
  const { tradeNegotiationId, data, trade, messages, list, failure } = useTradeThread(MyTradeDetailDocument);
  const client = useGraphqlClient();
  // Empty until the user is known. isMyRequest checks for that first, so a missing user is not
  // taken for the requester.
  const myUserId = currentUser?.uid ?? '';

  // Goes past the cached answer, because the callers need the status that the server has after a
  // mutation.
  const refetchTrade = () =>
    client.query({ query: MyTradeDetailDocument, variables: { tradeNegotiationId }, fetchPolicy: 'network-only' });

  return {
    state: {
      user: data?.user,
      myUserId,
      isMyRequest: !!myUserId && trade?.request?.requestedByUser?.id === myUserId,
      trade,
      messages,
      list,
      failure,
    },
    actions: {
      onReply: useSendMessage({ tradeNegotiationId, trade, refetchTrade }),
      ...useSettleTrade({ tradeNegotiationId, trade, refetchTrade }),
    },
  };
}

/*
 * Brings together one trade, its messages and the actions on it. The thread hook supplies what is
 * shown, and the hooks for sending and settling get a way to read the trade afresh.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useTradeThread } from '../shared/trade/useTradeThread';
import { MyTradeDetailDocument } from './MyTradeDetail.generated';
import { useSendMessage } from './useSendMessage';
import { useSettleTrade } from './useSettleTrade';

export function useMyTradeDetail() {
  const { user: currentUser } = useCurrentUser();
  const { tradeNegotiationId, data, trade, messages, list, failure } = useTradeThread(MyTradeDetailDocument);
  // Asks the server each time, since the point is to learn what changed after an action.
  const [read] = useLazyQuery(MyTradeDetailDocument, { fetchPolicy: 'network-only' });
  const myUserId = currentUser?.uid ?? '';

  /** How the trade stands now. */
  const readTrade = async () => (await read({ variables: { tradeNegotiationId } })).data?.tradeNegotiation;
  /** Where nothing can be learned, the screen stays as it is: that this reading failed is no news. */
  const refresh = () => readTrade().catch(() => undefined);

  // Sending gets the reading that can reject, so a message that can't be confirmed still fails.
  // Settling gets the one that swallows errors. isMyRequest is false while the user is unknown.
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
      onReply: useSendMessage({ tradeNegotiationId, trade, messages, readTrade }),
      ...useSettleTrade({ tradeNegotiationId, trade, readTrade: refresh }),
    },
  };
}

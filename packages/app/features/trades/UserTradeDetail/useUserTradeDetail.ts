/*
 * Combines the signed-in user with the trade thread that useTradeThread loads by this screen's own
 * document; it offers no actions.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useTradeThread } from '../shared/useTradeThread';
import { UserTradeDetailDocument } from './UserTradeDetail.generated';

export function useUserTradeDetail() {
  const { user: currentUser } = useCurrentUser();
  const { trade, messages, list, failure } = useTradeThread(UserTradeDetailDocument);
  return { state: { currentUser, trade, messages, list, failure }, actions: {} };
}

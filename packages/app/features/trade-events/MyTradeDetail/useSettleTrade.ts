/*
 * Accepts, declines or cancels a trade request. Each action starts its mutation and passes the
 * promise to a shared helper, which tracks success or shows the error. The trade is then read
 * again where the screen needs it.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import type { KnownTrade } from '../shared/trade/useTradeThread';
import { AcceptTradeRequestDocument, CancelTradeRequestDocument, DeclineTradeRequestDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SettleTradeOptions {
  tradeNegotiationId: string;
  trade: KnownTrade | undefined;
  readTrade: () => Promise<unknown>;
}

/** The ways to end a trade. They tell a failure themselves, and resolve when the screen shows how the trade stands. */
export function useSettleTrade({ tradeNegotiationId, trade, readTrade }: SettleTradeOptions) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const [accept] = useMutation(AcceptTradeRequestDocument);
  const [decline] = useMutation(DeclineTradeRequestDocument);
  const [cancel] = useMutation(CancelTradeRequestDocument);
  // Shared by all three mutations. The first candidate is the one meant, with an empty id while
  // the trade isn't loaded.
  const inputs = { id: tradeNegotiationId, tradeCandidateId: trade?.candidates?.[0]?.id ?? '' };

  // Blank text such as two spaces gives null, so no comment is sent; otherwise the text goes out
  // untrimmed.
  const toComment = (content: string) => (content.trim() ? { artistId: user?.uid ?? '', content } : null);

  // Takes a request that is already under way and turns its outcome into a boolean. A failed
  // request ends here as a message, so callers can go on without a catch of their own.
  async function settle(sent: Promise<unknown>, event: string, details?: { withMessage: boolean }) {
    try {
      await sent;
      analytics?.track(event, { applicationKey, tradeNegotiationId, ...details });
    } catch (error) {
      showError(error);
      return false;
    }
    return true;
  }

  return {
    // Reads the trade after success and failure alike, and waits for it, so a caller can stay busy
    // until then. withMessage records whether a comment went along, not its text.
    async onAcceptTradeRequest(content: string) {
      const acceptComment = toComment(content);
      const sent = accept({ variables: { inputs: { ...inputs, acceptComment } } });
      await settle(sent, 'click_acceptTrade', { withMessage: acceptComment !== null });
      await readTrade();
    },
    async onDeclineTradeRequest(content: string) {
      const declineComment = toComment(content);
      const sent = decline({ variables: { inputs: { ...inputs, declineComment } } });
      await settle(sent, 'click_declineTrade', { withMessage: declineComment !== null });
      await readTrade();
    },
    // Takes no comment, and reads the trade again only when the cancelling failed.
    async onCancelTradeRequest() {
      const isCancelled = await settle(cancel({ variables: { inputs } }), 'click_cancelTrade');
      // The other side may have been quicker, or only the answer was lost.
      if (!isCancelled) await readTrade();
    },
  };
}

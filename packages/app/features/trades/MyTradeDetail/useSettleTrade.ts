import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { leavesOpen } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import type { KnownTrade } from '../shared/useTradeThread';
import { AcceptTradeRequestDocument, CancelTradeRequestDocument, DeclineTradeRequestDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SettleTradeOptions {
  tradeNegotiationId: string;
  trade: KnownTrade | undefined;
  readTrade: () => Promise<unknown>;
}

/**
 * The ways to end a trade. They tell a failure themselves, and resolve when the screen shows how the trade stands. After a lost
 * answer they reject, for the question to stay open.
 */
export function useSettleTrade({ tradeNegotiationId, trade, readTrade }: SettleTradeOptions) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const [accept] = useMutation(AcceptTradeRequestDocument);
  const [decline] = useMutation(DeclineTradeRequestDocument);
  const [cancel] = useMutation(CancelTradeRequestDocument);
  const inputs = { id: tradeNegotiationId, tradeCandidateId: trade?.candidates?.[0]?.id ?? '' };

  async function end(act: Promise<unknown>, event: string, details?: { withMessage: boolean }) {
    try {
      await act;
      analytics?.track(event, { applicationKey, tradeNegotiationId, ...details });
    } catch (error) {
      showError(error);
      if (leavesOpen(error)) throw error;
    }
    // If the trade can't be read, the screen stays as it is.
    await readTrade().catch(() => undefined);
  }
  const toComment = (content: string) => (content.trim() ? { artistId: user?.uid ?? '', content } : null);

  return {
    onAcceptTradeRequest(content: string) {
      const acceptComment = toComment(content);
      const accepted = accept({ variables: { inputs: { ...inputs, acceptComment } } });
      return end(accepted, 'click_acceptTrade', { withMessage: acceptComment !== null });
    },
    onDeclineTradeRequest(content: string) {
      const declineComment = toComment(content);
      const declined = decline({ variables: { inputs: { ...inputs, declineComment } } });
      return end(declined, 'click_declineTrade', { withMessage: declineComment !== null });
    },
    onCancelTradeRequest: () => end(cancel({ variables: { inputs } }), 'click_cancelTrade'),
  };
}

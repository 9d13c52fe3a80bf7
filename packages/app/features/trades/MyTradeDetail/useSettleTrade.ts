import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMutation } from '~/data/client/useMutation';
import type { KnownTrade } from '../shared/useTradeThread';
import { AcceptTradeRequestDocument, CancelTradeRequestDocument, DeclineTradeRequestDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SettleTradeOptions {
  tradeNegotiationId: string;
  trade: KnownTrade | undefined;
  readTrade: () => Promise<unknown>;
}

/** The ways to end a trade. They resolve when the screen shows how the trade stands. */
export function useSettleTrade({ tradeNegotiationId, trade, readTrade }: SettleTradeOptions) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const [accept] = useMutation(AcceptTradeRequestDocument);
  const [decline] = useMutation(DeclineTradeRequestDocument);
  const [cancel] = useMutation(CancelTradeRequestDocument);
  const inputs = { id: tradeNegotiationId, tradeCandidateId: trade?.candidates?.[0]?.id ?? '' };

  // If the trade can't be read, the screen stays as it is.
  const refetchLatest = () => readTrade().catch(() => undefined);

  async function end(act: Promise<unknown>, event: string, details?: { withMessage: boolean }) {
    await act;
    analytics?.track(event, { applicationKey, tradeNegotiationId, ...details });
    await refetchLatest();
  }
  const toComment = (content: string) => (content.trim() ? { artistId: user?.uid ?? '', content } : null);

  return {
    refetchLatest,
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

/*
 * Builds the accept, decline and cancel actions around one sequence: run the mutation, track the
 * event, refetch the trade. A failed mutation rejects before anything is tracked or refetched,
 * which leaves the recovery to the caller; refetchLatest is returned for that.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMutation } from '~/data/client/useMutation';
import type { PartialTrade } from '../shared/useTradeThread';
import { AcceptTradeRequestDocument, CancelTradeRequestDocument, DeclineTradeRequestDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SettleTradeOptions {
  tradeNegotiationId: string;
  trade: PartialTrade | undefined;
  refetchTrade: () => Promise<unknown>;
}

/** The actions that end a trade. They resolve once the trade has been refetched, so that the screen shows its new status. */
export function useSettleTrade({ tradeNegotiationId, trade, refetchTrade }: SettleTradeOptions) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const [accept] = useMutation(AcceptTradeRequestDocument);
  const [decline] = useMutation(DeclineTradeRequestDocument);
  const [cancel] = useMutation(CancelTradeRequestDocument);
  // Shared by all three mutations. Accepting and declining add their comment to a copy, so this
  // object stays unchanged.
  const inputs = { id: tradeNegotiationId, tradeCandidateId: trade?.candidates?.[0]?.id ?? '' };

  // If the trade can't be loaded, the screen stays as it is.
  const refetchLatest = () => refetchTrade().catch(() => undefined);

  // Takes a mutation that has already been started. Its rejection passes straight through, but a
  // failed refetch doesn't, so a trade that was settled is not reported as an error.
  async function trackAndRefetch(mutation: Promise<unknown>, event: string, details?: { withMessage: boolean }) {
    await mutation;
    analytics?.track(event, { applicationKey, tradeNegotiationId, ...details });
    await refetchLatest();
  }
  // A message of nothing but spaces becomes null, and is tracked as withMessage false. Other text
  // is sent as typed: ' hi ' keeps its spaces, since trim is used only for the check.
  const toComment = (content: string) => (content.trim() ? { artistId: user?.uid ?? '', content } : null);

  return {
    refetchLatest,
    onAcceptTradeRequest(content: string) {
      const acceptComment = toComment(content);
      const accepted = accept({ variables: { inputs: { ...inputs, acceptComment } } });
      return trackAndRefetch(accepted, 'click_acceptTrade', { withMessage: acceptComment !== null });
    },
    onDeclineTradeRequest(content: string) {
      const declineComment = toComment(content);
      const declined = decline({ variables: { inputs: { ...inputs, declineComment } } });
      return trackAndRefetch(declined, 'click_declineTrade', { withMessage: declineComment !== null });
    },
    // Cancelling takes no message, so details is left out and the spread adds nothing to the
    // tracked event.
    onCancelTradeRequest: () => trackAndRefetch(cancel({ variables: { inputs } }), 'click_cancelTrade'),
  };
}

import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { type CommunityCommentInput, TradeNegotiationStatus } from '~/data/types/schema.generated';
import type { KnownTrade } from '../shared/useTradeThread';
import { AcceptTradeRequestDocument, CancelTradeRequestDocument, DeclineTradeRequestDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SettleTradeOptions {
  tradeNegotiationId: string;
  trade: KnownTrade | undefined;
  /** Asks the server how the trade stands. */
  readTrade: () => Promise<Pick<KnownTrade, 'status'> | null | undefined>;
}

interface Ending {
  by: 'accept' | 'decline' | 'cancel';
  comment?: CommunityCommentInput | null;
}

const { Agreed, Completed, BrokenOff, Dropped } = TradeNegotiationStatus;
const endings: Record<Ending['by'], TradeNegotiationStatus[]> = {
  accept: [Agreed, Completed],
  decline: [BrokenOff],
  cancel: [Dropped],
};

/** The ways to end a trade. They tell a failure themselves, and resolve when the screen shows how the trade stands. */
export function useSettleTrade({ tradeNegotiationId, trade, readTrade }: SettleTradeOptions) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const [accept] = useMutation(AcceptTradeRequestDocument);
  const [decline] = useMutation(DeclineTradeRequestDocument);
  const [cancel] = useMutation(CancelTradeRequestDocument);
  const inputs = { id: tradeNegotiationId, tradeCandidateId: trade?.candidates?.[0]?.id ?? '' };

  const settle = useSettle<Ending>({
    act({ by, comment = null }, requestId): Promise<unknown> {
      if (by === 'accept') return accept({ variables: { inputs: { ...inputs, acceptComment: comment } }, requestId });
      if (by === 'decline') return decline({ variables: { inputs: { ...inputs, declineComment: comment } }, requestId });
      return cancel({ variables: { inputs }, requestId });
    },
    async isDone({ by }) {
      const status = (await readTrade())?.status;
      return !!status && endings[by].includes(status);
    },
  });

  async function end(ending: Ending, event: string, details?: { withMessage: boolean }) {
    try {
      await settle(ending);
      analytics?.track(event, { applicationKey, tradeNegotiationId, ...details });
    } catch (error) {
      showError(error);
    }
  }
  const toComment = (content: string) => (content.trim() ? { artistId: user?.uid ?? '', content } : null);
  /** If the trade can't be read either, the screen stays as it is. */
  const refresh = () => readTrade().catch(() => undefined);

  return {
    async onAcceptTradeRequest(content: string) {
      const comment = toComment(content);
      await end({ by: 'accept', comment }, 'click_acceptTrade', { withMessage: comment !== null });
      await refresh();
    },
    async onDeclineTradeRequest(content: string) {
      const comment = toComment(content);
      await end({ by: 'decline', comment }, 'click_declineTrade', { withMessage: comment !== null });
      await refresh();
    },
    onCancelTradeRequest: () => end({ by: 'cancel' }, 'click_cancelTrade'),
  };
}

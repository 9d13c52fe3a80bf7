/*
 * Returns a function that sends the composer's text as a comment on the trade, then scrolls and
 * tracks the event. If sending fails, the trade is refetched in the background and the error goes
 * on to the caller.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMutation } from '~/data/client/useMutation';
import { scrollToSentComment } from '~/features/comments/shared/scrollToSentComment';
import type { CommentFormValues } from '~/features/comments/shared/useCommentForm';
import type { PartialTrade } from '../shared/useTradeThread';
import { CreateTradeCommentDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SendMessageOptions {
  tradeNegotiationId: string;
  trade: PartialTrade | undefined;
  refetchTrade: () => Promise<unknown>;
}

/** Sends a message to the other party. */
export function useSendMessage({ tradeNegotiationId, trade, refetchTrade }: SendMessageOptions) {
  const { analytics } = useAnalytics();
  const [send] = useMutation(CreateTradeCommentDocument);

  return async ({ content }: CommentFormValues) => {
    // The id is taken from the first item of the first candidate. Each link of the chain may be
    // missing, for instance while the trade is loading.
    const artistId = trade?.candidates?.[0]?.candidateItems?.[0]?.item?.issuedArtist?.id ?? '';
    const inputs = { artistId, content, resources: null };
    try {
      scrollToSentComment(await send({ variables: { createTradeCommentId: tradeNegotiationId, inputs } }));
    } catch (error) {
      // The trade may be over by now, and takes no message any more.
      refetchTrade().catch(() => undefined);
      // Thrown again without waiting for the refetch. The composer closes only after this promise
      // resolves, so on a failure it stays open.
      throw error;
    }
    analytics?.track('click_sendComment', { applicationKey, tradeNegotiationId, name: 'myTrade' });
  };
}

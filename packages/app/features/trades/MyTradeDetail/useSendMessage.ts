import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMutation } from '~/data/client/useMutation';
import type { CommentFormValues } from '~/features/comments/shared/useCommentForm';
import { useSendOnce } from '~/features/comments/shared/useSendOnce';
import type { TradeThreadFragment } from '../shared/TradeThread.generated';
import type { KnownTrade } from '../shared/useTradeThread';
import { CreateTradeCommentDocument } from './MyTradeDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface SendMessageOptions {
  tradeNegotiationId: string;
  trade: KnownTrade | undefined;
  messages: TradeThreadFragment['comments'] | undefined;
  readTrade: () => Promise<TradeThreadFragment | null | undefined>;
}

/** Sends a message to the other party. Rejects only when it hasn't arrived. */
export function useSendMessage({ tradeNegotiationId, trade, messages, readTrade }: SendMessageOptions) {
  const { analytics } = useAnalytics();
  const [send] = useMutation(CreateTradeCommentDocument);
  const sendOnce = useSendOnce({
    comments: messages,
    send({ content }, requestId) {
      const artistId = trade?.candidates?.[0]?.candidateItems?.[0]?.item?.issuedArtist?.id ?? '';
      const inputs = { artistId, content, resources: null };
      return send({ variables: { createTradeCommentId: tradeNegotiationId, inputs }, requestId });
    },
    readNow: async () => (await readTrade())?.comments,
  });

  return async (values: CommentFormValues) => {
    try {
      await sendOnce(values);
    } catch (error) {
      // The trade may be over by now, and takes no message any more.
      readTrade().catch(() => undefined);
      throw error;
    }
    analytics?.track('click_sendComment', { applicationKey, tradeNegotiationId, name: 'myTrade' });
  };
}

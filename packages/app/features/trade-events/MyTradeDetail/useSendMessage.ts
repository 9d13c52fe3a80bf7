import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import type { CommentFormValues } from '~/core/comments/useCommentForm';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { isTransportFailure } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import type { TradeThreadFragment } from '../shared/trade/TradeThread.generated';
import type { KnownTrade } from '../shared/trade/useTradeThread';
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
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const [send] = useMutation(CreateTradeCommentDocument);

  /** After an answer that never came: a new message of these words stands in the thread. */
  async function hasArrived(content: string) {
    const known = messages?.edges.map(({ node }) => node.id) ?? [];
    const thread = await readTrade();
    return thread?.comments?.edges.some(
      ({ node }) => !known.includes(node.id) && node.commenter?.id === user?.uid && node.content === content.trim(),
    );
  }

  return async ({ content }: CommentFormValues) => {
    const artistId = trade?.candidates?.[0]?.candidateItems?.[0]?.item?.issuedArtist?.id ?? '';
    try {
      await send({ variables: { createTradeCommentId: tradeNegotiationId, inputs: { artistId, content, resources: null } } });
    } catch (error) {
      if (!isTransportFailure(error) || !(await hasArrived(content))) throw error;
    }
    analytics?.track('click_sendComment', { applicationKey, tradeNegotiationId, name: 'myTrade' });
  };
}

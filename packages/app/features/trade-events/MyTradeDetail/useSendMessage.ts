/*
 * Sends a message in a trade and, when the connection fails, checks whether it arrived all the
 * same. The returned function takes the form's values, and its rejection tells the caller that the
 * message can't be counted as sent.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { hasArrived } from '~/core/comments/hasArrived';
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

  return async ({ content }: CommentFormValues) => {
    // The artist of the first item of the first candidate; an empty string if a link in that chain
    // is missing.
    const artistId = trade?.candidates?.[0]?.candidateItems?.[0]?.item?.issuedArtist?.id ?? '';
    try {
      await send({ variables: { createTradeCommentId: tradeNegotiationId, inputs: { artistId, content, resources: null } } });
    } catch (error) {
      // The messages known before sending go along, to compare with the fresh ones.
      const sent = { userId: user?.uid, content, before: messages };
      // The trade is read again only after a transport failure. If that reading fails too, its
      // error is the one thrown.
      if (!isTransportFailure(error) || !hasArrived(sent, (await readTrade())?.comments)) throw error;
    }
    // Also reached when the answer was lost but the message was found.
    analytics?.track('click_sendComment', { applicationKey, tradeNegotiationId, name: 'myTrade' });
  };
}

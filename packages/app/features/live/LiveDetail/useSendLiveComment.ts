import { useMutation } from '~/data/client/useMutation';
import { PrepaidPointBalanceDocument } from '~/features/wallet/shared/PrepaidPointBalance.generated';
import type { LiveComment } from '../shared/stream/comments';
import { CreateLiveStreamCommentDocument } from './LiveDetail.generated';

interface LiveCommentValues {
  content: string;
  /** Makes the comment a gift. */
  point?: number;
}

interface SendOptions {
  id: string;
  artistId: string | null | undefined;
  /** Adds the comment to the list once the server has answered. */
  show: (comment: LiveComment) => void;
}

/** Sends comments and gifts. */
export function useSendLiveComment({ id, artistId, show }: SendOptions) {
  const [create] = useMutation(CreateLiveStreamCommentDocument);

  return async ({ content, point }: LiveCommentValues) => {
    const isGift = point !== undefined;
    const inputs = { artistId: artistId ?? '', content, ...(isGift && { tip: { points: point } }) };
    const payment = isGift && { affectedQuery: { query: PrepaidPointBalanceDocument } };
    const { data } = await create({ variables: { id, inputs }, ...payment });
    const comment = data.createLiveStreamComment;
    // A comment that comes back without its author is shown once the stream's events bring it complete.
    if (comment?.commenter) show(comment);
  };
}

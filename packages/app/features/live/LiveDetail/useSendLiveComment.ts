import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { forgetTries } from '~/core/forms/tries';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { endPayment, usePayment } from '~/core/forms/usePayment';
import { transportError } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { PrepaidPointBalanceDocument } from '~/features/wallet/shared/PrepaidPointBalance.generated';
import { type LiveComment, newestComments, pointsOf } from '../shared/stream/comments';
import { readBack } from '../shared/stream/readBack';
import { CreateLiveStreamCommentDocument } from './LiveDetail.generated';

export interface LiveCommentValues {
  content: string;
  /** Makes the comment a gift. */
  point?: number;
}

interface SendOptions {
  id: string;
  artistId: string | null | undefined;
  /** What has been said so far; undefined while that isn't known. */
  readKnown: () => readonly LiveComment[] | undefined;
  /** Shows what has arrived. */
  show: (comment: LiveComment) => void;
}

/** Sends comments and gifts. Rejects only when one hasn't arrived, or when nobody can tell. */
export function useSendLiveComment({ id, artistId, readKnown, show }: SendOptions) {
  const { user } = useCurrentUser();
  const client = useGraphqlClient();
  const [create] = useMutation(CreateLiveStreamCommentDocument, { isPayment: true });

  async function send({ content, point }: LiveCommentValues, requestId: string) {
    const inputs = { artistId: artistId ?? '', content, ...(point !== undefined && { tip: { points: point } }) };
    const { data, lack } = await create({ variables: { id, inputs }, requestId });
    // Without its author or its points it can't be shown. The look that follows a lost answer brings it whole.
    if (lack) throw transportError(lack);
    const made = data.createLiveStreamComment;
    if (made) show(made);
    return made;
  }

  /** Where the look after a lost answer ends. In a crowd thousands of others may have spoken since. */
  async function before() {
    const known = readKnown() ?? (await readBack(client, id, { most: newestComments(id).pageInput.limit }));
    return new Set(known.map((comment) => comment.id));
  }

  async function find({ content, point = 0 }: LiveCommentValues, known: ReadonlySet<string>) {
    const said = await readBack(client, id, { known });
    const made = said.find(
      (comment) =>
        comment.commenter?.id === user?.uid &&
        !known.has(comment.id) &&
        comment.content === content.trim() &&
        pointsOf(comment) === point,
    );
    if (made) show(made);
    return made;
  }

  async function findGift(gift: LiveCommentValues, known: ReadonlySet<string>) {
    const made = await find(gift, known);
    if (made) endPayment(about, gift);
    return made;
  }

  const about = `gift ${id}` as const;
  const holdings = { query: PrepaidPointBalanceDocument, variables: {} };
  const [pay, isGiving] = usePayment({ about, pay: send, holdings });

  return {
    sendComment: useCreateOnce({ create: send, before, find }),
    // `pay` makes its own request ids.
    sendGift: useCreateOnce({ about, create: (gift: LiveCommentValues) => pay(gift), before, find: findGift }),
    isGiving,
    /**
     * To be called when the sheet opens: the chat is no longer searched for earlier gifts. The same gift again is still another
     * try of one that the fan was told nothing of.
     */
    beginGift: () => forgetTries(about),
  };
}

import { useRef } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { forgetTries } from '~/core/forms/tries';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { usePayment } from '~/core/forms/usePayment';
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
}

/** Sends comments and gifts. Rejects only when one hasn't arrived, or when nobody can tell. */
export function useSendLiveComment({ id, artistId, readKnown }: SendOptions) {
  const { user } = useCurrentUser();
  const client = useGraphqlClient();
  const [create] = useMutation(CreateLiveStreamCommentDocument);
  /** Ids of the fan's own comments, which may be sent faster than the stream's events show them. */
  const own = useRef<string[]>([]);

  async function send({ content, point }: LiveCommentValues, requestId: string) {
    const inputs = { artistId: artistId ?? '', content, ...(point !== undefined && { tip: { points: point } }) };
    const { data } = await create({ variables: { id, inputs }, requestId });
    const made = data.createLiveStreamComment;
    if (made) own.current.push(made.id);
    return made;
  }

  /** Where the look after a lost answer ends. In a crowd thousands of others may have spoken since. */
  async function before() {
    const known = readKnown() ?? (await readBack(client, id, { most: newestComments(id).pageInput.limit }));
    return new Set([...known.map((comment) => comment.id), ...own.current]);
  }

  async function find({ content, point = 0 }: LiveCommentValues, known: ReadonlySet<string>) {
    const said = await readBack(client, id, { known });
    return said.find(
      (comment) =>
        comment.commenter?.id === user?.uid &&
        !known.has(comment.id) &&
        comment.content === content.trim() &&
        pointsOf(comment) === point,
    );
  }

  const about = `gift ${id}` as const;
  const [pay, stage] = usePayment({ about, pay: send, holdings: { query: PrepaidPointBalanceDocument, variables: {} } });

  return {
    sendComment: useCreateOnce({ create: send, before, find }),
    // `pay` makes its own request ids.
    sendGift: useCreateOnce({ about, create: (gift: LiveCommentValues) => pay(gift), before, find }),
    isGiving: stage !== undefined,
    /** To be called when the sheet opens: the same gift once more is then a new one, not another try. */
    beginGift: () => forgetTries(about),
  };
}

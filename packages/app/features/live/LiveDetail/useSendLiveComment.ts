import { useRef } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { isTransportFailure } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { type LiveComment, pointsOf } from '../shared/stream/comments';
import { CreateLiveStreamCommentDocument } from './LiveDetail.generated';

export interface LiveCommentValues {
  content: string;
  /** Makes the comment a gift. */
  point?: number;
}

interface Attempt extends LiveCommentValues {
  /** The comments that were there before. */
  known: Set<string>;
}

interface SendOptions {
  id: string;
  artistId: string | null | undefined;
  comments: readonly LiveComment[];
  /** Asks the server for the present comments, and for the balance. */
  readAgain: () => Promise<readonly LiveComment[]>;
}

const isSame = (one: LiveCommentValues, other: LiveCommentValues) =>
  one.content.trim() === other.content.trim() && (one.point ?? 0) === (other.point ?? 0);

/** Sends comments and gifts. Rejects only when one hasn't arrived, or when nobody can tell. */
export function useSendLiveComment({ id, artistId, comments, readAgain }: SendOptions) {
  const { user } = useCurrentUser();
  const [create] = useMutation(CreateLiveStreamCommentDocument);
  const own = useRef(new Set<string>());
  /** Its answer never came, nor did the server say since then what became of it. */
  const inDoubt = useRef<Attempt>(undefined);

  async function hasArrived(attempt: Attempt) {
    const now = await readAgain();
    inDoubt.current = undefined;
    return now.some(
      (comment) =>
        comment.commenter?.id === user?.uid &&
        !attempt.known.has(comment.id) &&
        isSame(attempt, { content: comment.content ?? '', point: pointsOf(comment) }),
    );
  }

  return async ({ content, point }: LiveCommentValues) => {
    // A gift must not be paid again because its answer got lost.
    const earlier = inDoubt.current;
    if (earlier && (await hasArrived(earlier)) && isSame(earlier, { content, point })) return;

    const attempt = { content, point, known: new Set([...comments.map((comment) => comment.id), ...own.current]) };
    try {
      const inputs = { artistId: artistId ?? '', content, ...(point !== undefined && { tip: { points: point } }) };
      const { data } = await create({ variables: { id, inputs } });
      if (data.createLiveStreamComment) own.current.add(data.createLiveStreamComment.id);
    } catch (error) {
      if (!isTransportFailure(error)) throw error;
      inDoubt.current = attempt;
      if (!(await hasArrived(attempt).catch(() => false))) throw error;
    }
  };
}

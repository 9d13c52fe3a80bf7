import { useRef } from 'react';
import { isTransportFailure } from '~/data/client/OperationError';
import { useCurrentUser } from '../auth/useCurrentUser';
import { authorOf, type CommentList, rowsOf } from './types';
import type { CommentFormValues } from './useCommentForm';

interface SendOnceOptions {
  /** What is shown now. */
  comments: CommentList;
  send: (values: CommentFormValues) => Promise<unknown>;
  /** Asks the server for the newest ones. */
  readNow: () => Promise<CommentList>;
}

interface Attempt {
  userId: string | undefined;
  content: string;
  /** The comments as they were when it was sent. */
  before: CommentList;
}

function hasArrived({ userId, content, before }: Attempt, now: CommentList) {
  const known = new Set(rowsOf(before).map(({ id }) => id));
  return rowsOf(now).some((row) => !known.has(row.id) && authorOf(row)?.id === userId && row.content === content.trim());
}

/** Sends a comment, and no second one by mistake: after a lost answer only the server knows whether it is there. */
export function useSendOnce({ comments, send, readNow }: SendOnceOptions) {
  const { user } = useCurrentUser();
  const doubted = useRef<Attempt>(null);

  return async (values: CommentFormValues) => {
    const { content } = values;
    const earlier = doubted.current?.content === content ? doubted.current : undefined;
    const attempt = earlier ?? { userId: user?.uid, content, before: comments };
    // As long as it isn't clear what became of the earlier one, another try rejects.
    if (!earlier || !hasArrived(earlier, await readNow())) {
      try {
        await send(values);
      } catch (error) {
        if (!isTransportFailure(error)) throw error;
        doubted.current = attempt;
        const now = await readNow().catch(() => undefined);
        if (!hasArrived(attempt, now)) throw error;
      }
    }
    doubted.current = null;
  };
}

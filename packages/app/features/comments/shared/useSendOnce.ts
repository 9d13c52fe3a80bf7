import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { authorOf, type CommentList, rowsOf } from './types';
import type { CommentFormValues } from './useCommentForm';

interface SendOnceOptions {
  /** The comments on display. */
  comments: CommentList;
  /** The comment that the next one answers. The same words to somebody else are another comment. */
  answeredId?: string;
  /** Hand the `requestId` to the mutation. */
  send: (values: CommentFormValues, requestId: string) => Promise<unknown>;
  /** Asks the server for the newest comments. */
  readNow: () => Promise<CommentList>;
}

/** Sends a comment, and no second one by mistake: after a lost answer it is looked for among the newest ones. */
export function useSendOnce({ comments, answeredId, send, readNow }: SendOnceOptions) {
  const { user } = useCurrentUser();
  const sendOnce = useCreateOnce({
    create: (values: CommentFormValues & { answeredId?: string }, requestId) => send(values, requestId),
    before: () => rowsOf(comments).map(({ id }) => id),
    find: async ({ content }, before) =>
      rowsOf(await readNow()).find(
        (row) => !before.includes(row.id) && authorOf(row)?.id === user?.uid && row.content === content.trim(),
      ),
  });
  return (values: CommentFormValues) => sendOnce({ ...values, answeredId });
}

import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateOnce } from '../forms/useCreateOnce';
import { authorOf, type CommentList, rowsOf } from './types';
import type { CommentFormValues } from './useCommentForm';

interface SendOnceOptions {
  /** The comments on display. */
  comments: CommentList;
  /** Hand the `requestId` to the mutation. */
  send: (values: CommentFormValues, requestId: string) => Promise<unknown>;
  /** Asks the server for the newest comments. */
  readNow: () => Promise<CommentList>;
}

/** Sends a comment, and no second one by mistake: after a lost answer it is looked for among the newest ones. */
export function useSendOnce({ comments, send, readNow }: SendOnceOptions) {
  const { user } = useCurrentUser();
  return useCreateOnce({
    create: send,
    before: () => rowsOf(comments).map(({ id }) => id),
    find: async ({ content }, before) =>
      rowsOf(await readNow()).find(
        (row) => !before.includes(row.id) && authorOf(row)?.id === user?.uid && row.content === content.trim(),
      ),
  });
}

import { ApolloProvider } from '@apollo/client/react';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthContext, type AuthState } from '~/core/auth/useCurrentUser';
import { MessageContext } from '~/core/messages/MessageContext';
import { createGraphqlClient } from '~/data/client/createGraphqlClient';
import { OperationError, transportError } from '~/data/client/OperationError';
import type { CommentRecord } from './types';
import { useCommentActions } from './useCommentActions';
import { useSendOnce } from './useSendOnce';

const comment = (id: string, content = 'hello', authorId = 'me'): CommentRecord => ({ id, content, commenter: { id: authorId } });
const list = (...rows: CommentRecord[]) => ({ edges: rows.map((node) => ({ node })) });
const withReply = (reply: CommentRecord): CommentRecord => ({ ...comment('a'), replies: list(reply) });

const lost = transportError(new TypeError('Failed to fetch'));
const refused = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
const client = createGraphqlClient({ getAccessToken: async () => null, preferences });

const showError = vi.fn();
const onDone = vi.fn();
beforeEach(() => vi.clearAllMocks());

function open(changes: Partial<Parameters<typeof useCommentActions>[0]>) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={{ user: { uid: 'me' } } as AuthState}>
      <MessageContext value={{ showError, showMessage: () => 0, takeBack() {} }}>
        <ApolloProvider client={client}>{children}</ApolloProvider>
      </MessageContext>
    </AuthContext>
  );
  const nothing = async () => undefined;
  const means = { send: nothing, remove: nothing, sendLike: nothing, readAgain: nothing, refetch: nothing };
  const options = { ...means, comments: list(comment('a')), contentType: 'x', onDone, ...changes };
  return renderHook(() => useCommentActions(options), { wrapper }).result.current;
}

test.each([
  ['stands in the list', lost, list(comment('b'), comment('a')), true],
  ['answers another one', lost, list(withReply(comment('b'))), true],
  ['isn’t there', lost, list(comment('a')), false],
  ['is somebody else’s', lost, list(comment('b', 'hello', 'other')), false],
  ['can’t be looked for', lost, undefined, false],
  ['was refused', refused, list(comment('b'), comment('a')), false],
])('a comment without an answer that %s', async (_, failure, now, isSent) => {
  const { onReply } = open({ send: () => Promise.reject(failure), readAgain: async () => now });
  const sent = onReply({ content: ' hello ', resources: null });
  await (isSent ? sent : expect(sent).rejects.toBe(failure));
  expect(onDone.mock.calls).toEqual(isSent ? [['click_sendComment']] : []);
  // The composer shows this error, not the hook.
  expect(showError).not.toHaveBeenCalled();
});

test('another try after a lost answer looks first, and sends only what isn’t there', async () => {
  const send = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue(undefined);
  const readAgain = vi
    .fn()
    .mockRejectedValueOnce(lost)
    .mockRejectedValueOnce(lost)
    .mockResolvedValue(list(comment('b')));
  const { onReply } = open({ send, readAgain });
  const values = { content: 'hello', resources: null };
  await expect(onReply(values)).rejects.toBe(lost);
  await expect(onReply(values)).rejects.toBe(lost);
  await onReply(values);
  expect(send).toHaveBeenCalledTimes(1);
  // After a success, the same text is a new comment.
  await onReply(values);
  expect(send).toHaveBeenCalledTimes(2);
});

test('after a lost answer the same words to somebody else are another comment', async () => {
  const send = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue(undefined);
  const readNow = vi
    .fn()
    .mockRejectedValueOnce(lost)
    .mockResolvedValue(list(comment('b')));
  const { result, rerender } = renderHook((answeredId: string) => useSendOnce({ answeredId, comments: list(), send, readNow }), {
    initialProps: 'ann',
  });
  const values = { content: 'hello', resources: null };
  await expect(result.current(values)).rejects.toBe(lost);
  rerender('bob');
  await result.current(values);
  expect(send).toHaveBeenCalledTimes(2);
});

test.each([
  ['is gone', lost, list(), true],
  ['is still there', lost, list(comment('a')), false],
  ['is gone, and the second try was refused', refused, list(), true],
  ['was not the fan’s to delete', refused, list(comment('a')), false],
])('a deletion without an answer when the comment %s', async (_, failure, now, isDeleted) => {
  const { onDeleteComment } = open({ remove: () => Promise.reject(failure), readAgain: async () => now });
  const deleted = onDeleteComment('a');
  await (isDeleted ? deleted : expect(deleted).rejects.toBe(failure));
  expect(showError).toHaveBeenCalledTimes(isDeleted ? 0 : 1);
});

test('a comment older than the newest ones is deleted by the second try, after the first got no answer', async () => {
  const newest = { ...list({ ...comment('b'), createdAt: 2 }), pageInfo: { hasNextPage: true } };
  const remove = vi.fn().mockRejectedValue(refused).mockRejectedValueOnce(lost).mockResolvedValueOnce(undefined);
  const comments = list({ ...comment('a'), createdAt: 1 });
  const { onDeleteComment } = open({ comments, remove, readAgain: async () => newest as typeof comments });
  await expect(onDeleteComment('a')).rejects.toBe(lost);
  await onDeleteComment('a');
  expect(remove).toHaveBeenCalledTimes(2);
});

test('one like at a time, and a failed one says nothing', async () => {
  const like = { commentId: 'a', isLike: false, likeCount: 0 };
  const sendLike = vi.fn().mockRejectedValue(lost);
  const { onLikeOrUnlikeComment } = open({ sendLike });
  await Promise.all([onLikeOrUnlikeComment(like), onLikeOrUnlikeComment({ ...like, isLike: true })]);
  expect(sendLike).toHaveBeenCalledTimes(1);
  expect([onDone.mock.calls, showError.mock.calls]).toEqual([[], []]);
});

test('where a screen tells failed likes, one taken back stays silent', async () => {
  const onLikeFailed = vi.fn();
  const { onLikeOrUnlikeComment } = open({ sendLike: () => Promise.reject(refused), onLikeFailed });
  await onLikeOrUnlikeComment({ commentId: 'a', isLike: true, likeCount: 1 });
  expect(onLikeFailed).not.toHaveBeenCalled();
  await onLikeOrUnlikeComment({ commentId: 'a', isLike: false, likeCount: 0 });
  expect(onLikeFailed).toHaveBeenCalledExactlyOnceWith(refused);
});

test.each([
  ['though the list can’t be read anew', ['b'], true],
  ['as the server knows of nothing', [], false],
])('a block whose answer gets lost counts %s', async (_, blockedUsers, isBlocked) => {
  const user = { __typename: 'User', id: 'me', blockedUsers };
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    if (body.includes('mutation')) throw new TypeError('Failed to fetch');
    return { json: async () => ({ data: { user } }) };
  });
  const refetch = vi.fn().mockRejectedValue(lost);
  const blocked = open({ refetch }).onBlockUser('b');
  await (isBlocked ? blocked : expect(blocked).rejects.toBeInstanceOf(OperationError));
  expect([refetch.mock.calls.length, showError.mock.calls.length]).toEqual(isBlocked ? [1, 0] : [0, 1]);
  vi.unstubAllGlobals();
});

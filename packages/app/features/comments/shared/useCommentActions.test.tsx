/*
 * Checks which failures of the comment actions reach the message display, which go to the caller
 * and which are swallowed. The hook is rendered with a real GraphQL client, while sending,
 * deleting, liking and refetching are passed in as fakes; only blocking goes through the client,
 * down to a stubbed fetch. The spies for errors and finished actions are shared by all tests, so
 * they are cleared before each.
 */
import { ApolloProvider } from '@apollo/client/react';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthContext, type AuthState } from '~/core/auth/useCurrentUser';
import { MessageContext } from '~/core/messages/MessageContext';
import { createGraphqlClient } from '~/data/client/createGraphqlClient';
import { OperationError, transportError } from '~/data/client/OperationError';
import { useCommentActions } from './useCommentActions';

const user = { __typename: 'User', id: 'me', accountId: 'me', blockedUsers: ['b'] };
/**
 * Stands for an answer that never arrived, whereas the next one is an answer in which the server
 * said no.
 */
const lost = transportError(new TypeError('Failed to fetch'));
const refused = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
const client = createGraphqlClient({ getAccessToken: async () => null, preferences });

const showError = vi.fn();
const onDone = vi.fn();
beforeEach(() => vi.clearAllMocks());

/**
 * Each call renders the hook afresh, with callbacks that succeed unless `changes` replaces them,
 * and returns its actions.
 */
function open(changes: Partial<Parameters<typeof useCommentActions>[0]>) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={{ user: { uid: 'me' } } as AuthState}>
      <MessageContext value={{ showError, showMessage: () => 0, dismiss() {} }}>
        <ApolloProvider client={client}>{children}</ApolloProvider>
      </MessageContext>
    </AuthContext>
  );
  const noop = async () => undefined;
  const callbacks = { send: async () => ({ data: {} }), remove: noop, sendLike: noop, refetch: noop };
  const options = { ...callbacks, contentType: 'x', onDone, ...changes };
  return renderHook(() => useCommentActions(options), { wrapper }).result.current;
}

test('one like at a time, and a failed one shows no error', async () => {
  const like = { commentId: 'a', isLike: false, likeCount: 0 };
  const sendLike = vi.fn().mockRejectedValue(lost);
  const { onLikeOrUnlikeComment } = open({ sendLike });
  // Both calls start before the first has settled, and they share the comment's id, so the second
  // is dropped although it asks for the opposite. Promise.all would reject here if the failed like
  // did.
  await Promise.all([onLikeOrUnlikeComment(like), onLikeOrUnlikeComment({ ...like, isLike: true })]);
  expect(sendLike).toHaveBeenCalledTimes(1);
  expect([onDone.mock.calls, showError.mock.calls]).toEqual([[], []]);
});

test('a screen that shows why a like failed shows nothing for a failed unlike', async () => {
  const onLikeFailed = vi.fn();
  const { onLikeOrUnlikeComment } = open({ sendLike: () => Promise.reject(refused), onLikeFailed });
  // `isLike` is the state before the tap, so true means an unlike.
  await onLikeOrUnlikeComment({ commentId: 'a', isLike: true, likeCount: 1 });
  expect(onLikeFailed).not.toHaveBeenCalled();
  await onLikeOrUnlikeComment({ commentId: 'a', isLike: false, likeCount: 0 });
  expect(onLikeFailed).toHaveBeenCalledExactlyOnceWith(refused);
});

// Each case is a fake fetch and whether the block counts. Expected calls of refetch and showError
// are [1, 0] after a block, as the failed refetch is swallowed, and [0, 1] after a failure, which
// ends the action before the refetch.
test.each([
  ['counts, though the list can’t be refetched', async () => ({ json: async () => ({ data: { blockUser: user } }) }), true],
  ['that fails shows the error', () => Promise.reject(new TypeError('Failed to fetch')), false],
])('a block %s', async (_, answer, isBlocked) => {
  vi.stubGlobal('fetch', answer);
  const refetch = vi.fn().mockRejectedValue(lost);
  const blocked = open({ refetch }).onBlockUser('b');
  // The caller gets an OperationError, not the TypeError that fetch threw.
  await (isBlocked ? blocked : expect(blocked).rejects.toBeInstanceOf(OperationError));
  expect([refetch.mock.calls.length, showError.mock.calls.length]).toEqual(isBlocked ? [1, 0] : [0, 1]);
  vi.unstubAllGlobals();
});

test('the composer shows why a comment wasn’t sent, the list why one wasn’t deleted', async () => {
  const { onReply, onDeleteComment } = open({ send: () => Promise.reject(refused), remove: () => Promise.reject(lost) });
  // The same error object must come through, since the composer reads the reason from it.
  await expect(onReply({ content: 'hello', resources: null })).rejects.toBe(refused);
  expect(showError).not.toHaveBeenCalled();
  await expect(onDeleteComment('a')).rejects.toBe(lost);
  expect(showError).toHaveBeenCalledExactlyOnceWith(lost);
  expect(onDone).not.toHaveBeenCalled();
});

import { ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { renderHook, waitFor } from '@testing-library/react';
import { asyncScheduler, scheduled } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { setCacheAccount } from './account';
import { setSessionAccess } from './sessionAccess';
import { useSubscription } from './useSubscription';

const commentsSubscription: TypedDocumentNode<{ liveStreamCommentCreated: { id: string } }, { id: string }> = gql`
  subscription Comments($id: ID!) {
    liveStreamCommentCreated(id: $id) {
      id
      createdAt
      formattedCreatedAt @client
      commenter { id accountId formattedAccountId @client }
    }
  }
`;

const comment = (id: string) => ({
  __typename: 'Comment',
  id,
  createdAt: Date.now() - 3_600_000,
  commenter: { __typename: 'User', id: 'ann', accountId: 'ann' },
});

// Vitest moves this call above the imports. `comment` is first used when a subscription starts, by
// which time it is defined.
vi.mock('./webSocketLink', () => ({
  createWebSocketLink: () =>
    new ApolloLink(() =>
      scheduled(
        ['a', 'b'].map((id) => ({ data: { liveStreamCommentCreated: comment(id) } })),
        asyncScheduler,
      ),
    ),
}));

test('each event arrives, with the fields that are computed here', async () => {
  await setCacheAccount('ann');
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  setSessionAccess({ getAccessToken: async () => null, preferences });
  const received: unknown[] = [];
  const { result } = renderHook(() =>
    useSubscription(commentsSubscription, {
      variables: { id: 'live' },
      // Collects each event, because `result.current` would show only "b" even if "a" had been
      // lost.
      onData: ({ liveStreamCommentCreated }) => received.push(liveStreamCommentCreated?.id),
    }),
  );
  await waitFor(() => expect(received).toEqual(['a', 'b']));
  expect(result.current.data?.liveStreamCommentCreated).toMatchObject({
    id: 'b',
    formattedCreatedAt: 'an hour ago',
    commenter: { formattedAccountId: '@ann' },
  });
});

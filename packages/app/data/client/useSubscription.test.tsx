import { ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { renderHook, waitFor } from '@testing-library/react';
import { asyncScheduler, scheduled } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { LiveStreamCommentCreatedDocument } from '../documents/LiveStreamCommentCreated.generated';
import { setCacheAccount } from './account';
import { createGraphqlClient } from './createGraphqlClient';
import { useSubscription } from './useSubscription';

const comment = (id: string) => ({
  __typename: 'Comment',
  id,
  commenter: { __typename: 'User', id: 'ann', displayName: 'Ann', accountId: 'ann', avatar: null },
  isLike: false,
  content: 'hello',
  createdAt: Date.now() - 3_600_000,
  parentComment: null,
  likeCount: 0,
  replyCount: 0,
  resource: null,
  resources: null,
  tip: null,
  replies: null,
});

vi.mock('./eventLink', () => ({
  createEventLink: () =>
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
  const client = createGraphqlClient({ getAccessToken: async () => null, preferences });
  const received: unknown[] = [];
  const { result } = renderHook(
    () =>
      useSubscription(LiveStreamCommentCreatedDocument, {
        variables: { id: 'live' },
        onData: ({ liveStreamCommentCreated }) => received.push(liveStreamCommentCreated?.id),
      }),
    { wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider> },
  );
  await waitFor(() => expect(received).toEqual(['a', 'b']));
  expect(result.current.data?.liveStreamCommentCreated).toMatchObject({
    id: 'b',
    formattedCreatedAt: 'an hour ago',
    commenter: { formattedAccountId: '@ann' },
  });
});

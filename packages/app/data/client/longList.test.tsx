/*
 * Checks that a like in a very long list costs one row's rendering and not thousands. The list is
 * written into the cache and read from there, so the only request the test answers is the
 * mutation. Each row notes its id in `rendered` when it renders. The test empties that record
 * after the first rendering, then follows the like through its optimistic result and the server's
 * answer.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, render, screen, waitFor } from '@testing-library/react';
import { memo, useCallback } from 'react';
import { afterAll, expect, test, vi } from 'vitest';
import { setCacheAccount } from './account';
import { setSessionAccess } from './sessionAccess';
import { getGraphqlClient } from './useGraphqlClient';
import { useMutation } from './useMutation';
import { useQuery } from './useQuery';

interface Post {
  id: string;
  likeCount: number;
}

const postsQuery: TypedDocumentNode<{ artist: { posts: { edges: { node: Post }[] } } }, Record<string, never>> = gql`
  query Posts {
    artist {
      id
      posts { edges { node { id likeCount isLike artist { id avatar { uri } } } } }
    }
  }
`;

const likeMutation: TypedDocumentNode<{ likePost: Post & { __typename: 'Post'; isLike: boolean } }, { id: string }> = gql`
  mutation Like($id: ID!) { likePost(postId: $id) { id likeCount isLike } }
`;

// Each with an author of its own, as in a thread.
const createEdge = (_: unknown, index: number) => ({
  __typename: 'Edge',
  node: {
    __typename: 'Post',
    id: `post-${index}`,
    likeCount: 0,
    isLike: false,
    artist: { __typename: 'Artist', id: `artist-${index}`, avatar: { __typename: 'Avatar', uri: 'a' } },
  },
});

/**
 * Does nothing until a request is sent; then it answers the latest one. So the test decides how
 * long the like stays pending.
 */
let answerLike = (_answer: unknown) => {};
vi.stubGlobal(
  'fetch',
  () =>
    new Promise((resolve) => {
      answerLike = (answer) => resolve({ json: async () => answer });
    }),
);
afterAll(() => vi.unstubAllGlobals());

const rendered: string[] = [];

/**
 * `memo` skips a row only if `post` and `onLike` are the same objects as before. So the cache must
 * keep the identity of the 4,999 other posts, and `like` must stay the same between renderings.
 * Only one row shows a button, which lets `getByRole` find it without doubt.
 */
const Row = memo(function Row({ post, onLike }: { post: Post; onLike: (id: string) => void }) {
  rendered.push(post.id);
  return post.id === 'post-7' ? <button onClick={() => onLike(post.id)}>{`${post.likeCount} likes`}</button> : null;
});

function List() {
  const { data } = useQuery(postsQuery, { fetchPolicy: 'cache-first' });
  const [like] = useMutation(likeMutation);
  const onLike = useCallback(
    (id: string) =>
      void like({
        variables: { id },
        optimisticResponse: () => ({ likePost: { __typename: 'Post', id, likeCount: 1, isLike: true } }),
      }),
    [like],
  );
  return data?.artist.posts.edges.map(({ node }) => <Row key={node.id} post={node} onLike={onLike} />);
}

test('a like in a list of 5,000 renders one row again, while it is pending and after the answer', {
  timeout: 60_000,
}, async () => {
  // The account and the session access are set before `getGraphqlClient` is first called.
  await setCacheAccount('ann');
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  setSessionAccess({ getAccessToken: async () => null, preferences });
  const posts = { __typename: 'PageResult', edges: Array.from({ length: 5000 }, createEdge) };
  getGraphqlClient().cache.writeQuery({
    query: postsQuery,
    data: { artist: { __typename: 'Artist', id: 'x', posts } } as never,
  });
  render(<List />);
  expect(rendered).toHaveLength(5000);

  rendered.length = 0;
  act(() => screen.getByRole('button').click());
  await screen.findByText('1 likes');
  expect(rendered).toEqual(['post-7']);

  // The count is 3 and not the optimistic 1, so that the answer visibly changes the row and must
  // render it a second time.
  answerLike({ data: { likePost: { __typename: 'Post', id: 'post-7', likeCount: 3, isLike: true } } });
  await waitFor(() => screen.getByText('3 likes'));
  expect(rendered).toEqual(['post-7', 'post-7']);
});

/*
 * Plays a create request whose answer is lost, against a stubbed fetch that serves one changing
 * array of posts. The cache knows only "older", while the server also has "yesterday" with the
 * same words, so the hook's own look at opening has to supply the ids that its later search must
 * skip. The two cases differ only in whether the request added "today" before it failed.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { renderHook, waitFor } from '@testing-library/react';
import { afterAll, expect, test, vi } from 'vitest';
import { transportError } from '~/data/client/OperationError';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { openGraphqlClient, renewGraphqlClient } from '~/data/client/useGraphqlClient';
import { useCreateListed } from './useCreateListed';

interface Post {
  __typename: 'Post';
  id: string;
  content: string;
}
interface Posts {
  posts: { node: Post | null }[];
}

const query: TypedDocumentNode<Posts, Record<string, never>> = gql`query Posts { posts { node { id content } } }`;
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
handSessionAccess({ getAccessToken: async () => 'token', preferences });
afterAll(() => vi.unstubAllGlobals());

const greet = (id: string) => ({ node: { __typename: 'Post' as const, id, content: 'Good morning' } });

test.each([
  ['that reached nobody is not taken for yesterday’s, which was made on another device', false],
  ['is found beside yesterday’s', true],
])('a lost greeting %s', async (_, arrives) => {
  const deleted = { node: null };
  const posts = [deleted, greet('yesterday'), greet('older')];
  const fetch = vi.fn(async () => ({ json: async () => ({ data: { posts } }) }));
  vi.stubGlobal('fetch', fetch);
  renewGraphqlClient();
  openGraphqlClient().writeQuery({ query, data: { posts: [greet('older')] } });
  const { result } = renderHook(() =>
    useCreateListed({
      list: { query },
      readRows: (data: Posts) => data.posts,
      matchBy: ['content'],
      create: async (_: Pick<Post, 'content'>): Promise<Post> => {
        // The new post goes first, into the same array that the next look reads.
        if (arrives) posts.unshift(greet('today'));
        throw transportError(undefined);
      },
    }),
  );
  await waitFor(() => expect(fetch).toHaveBeenCalled());
  await fetch.mock.results[0]?.value;
  // Lets the hook store the ids from that response before anything is sent. Otherwise the ids to
  // skip could be only those in the cache, and "yesterday" would pass for the post just made.
  await new Promise((go) => setTimeout(go));
  const sent = result.current({ content: 'Good morning' });
  await (arrives ? expect(sent).resolves.toMatchObject({ id: 'today' }) : expect(sent).rejects.toThrow());
});

/*
 * Runs a query through the application's client with a stubbed `fetch`, and checks what
 * `getLoadFailure` makes of it before and after the answer. Each case may fill the cache first,
 * then holds the response back until the waiting state has been checked.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { renderHook, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { setSessionAccess } from '~/data/client/sessionAccess';
import { getGraphqlClient } from '~/data/client/useGraphqlClient';
import { useQuery } from '~/data/client/useQuery';
import { getLoadFailure } from './getLoadFailure';

type Data = { post: { __typename: 'Post'; id: string } | null };
const query: TypedDocumentNode<Data, Record<string, never>> = gql`query Post { post(id: "post-1") { id } }`;
const post = { __typename: 'Post', id: 'post-1' } as const;

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
setSessionAccess({ getAccessToken: async () => null, preferences });

// The cases share a client, so a record cached by one would be known to the next.
afterEach(() => getGraphqlClient().clearStore());

test.each([
  ['nothing is known, and there is no such record', undefined, { post: null }, 'notFound'],
  ['nothing is known, and the answer is lost', undefined, null, 'failed'],
  ['it was missing, and still is', { post: null }, { post: null }, 'notFound'],
  ['it was missing, and the answer is lost', { post: null }, null, 'failed'],
  ['it was missing, but is there by now', { post: null }, { post }, 'post-1'],
])('%s', async (_, known, answer, expected) => {
  // The promise's executor runs at once, so `respond` is the real resolver before anything can
  // request data.
  let respond = () => {};
  const response = new Promise<void>((resolve) => (respond = resolve));
  // A null answer stands for a lost connection: `fetch` rejects, while `{ post: null }` is a valid
  // response without a record.
  vi.stubGlobal('fetch', async () => {
    await response;
    if (!answer) throw new TypeError('Failed to fetch');
    return { json: async () => ({ data: answer }) };
  });
  // `{ post: null }` is truthy and gets cached as a known absence; undefined leaves the cache
  // empty.
  if (known) getGraphqlClient().cache.writeQuery({ query, data: known });

  const { result } = renderHook(() => {
    const found = useQuery(query);
    return found.data?.post?.id ?? getLoadFailure(found, found.data?.post);
  });
  // Holds for a cached absence, too: while the request is under way, it isn't reported as
  // `notFound`.
  expect(result.current).toBeUndefined();
  respond();
  await waitFor(() => expect(result.current).toBe(expected));
});

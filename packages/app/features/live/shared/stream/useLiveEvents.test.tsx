import { ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import { from, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectionEvents } from '~/data/client/connectionEvents';
import { createGraphqlClient } from '~/data/client/createGraphqlClient';
import { transportError } from '~/data/client/OperationError';
import { useLiveEvents } from './useLiveEvents';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

/** Follows a stream whose comments are read by `read`. */
function follow(read: (cursor?: string) => Promise<object>) {
  const events = new Subject<ApolloLink.Result>();
  const link = new ApolloLink(({ operationType, variables }) =>
    operationType === 'subscription'
      ? events
      : from(read(variables.pageInput.cursor).then((liveStreamComments) => ({ data: { liveStreamComments } }))),
  );
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const client = createGraphqlClient({ getAccessToken: async () => null, preferences });
  client.setLink(link);
  let draws = 0;
  const { result } = renderHook(
    () => {
      draws += 1;
      return useLiveEvents('evening', { skip: false });
    },
    { wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider> },
  );
  return { events, draws: () => draws, read: () => result.current, said: () => result.current.comments.map(({ id }) => id) };
}

const page = (ids: string, pageInfo: object = { hasNextPage: false }) => ({
  edges: [...ids].map((id) => ({ node: id === '-' ? null : { __typename: 'Comment', id, createdAt: id.charCodeAt(0) } })),
  pageInfo,
});

const reconnect = () => act(() => void connectionEvents.dispatchEvent(new Event('reconnected')));

test('after a lost connection the look goes on until the server answers', async () => {
  let isUp = false;
  const { said } = follow(async () => {
    if (!isUp) throw transportError(new Error('Unavailable'));
    return page('a');
  });
  reconnect();
  await wait(20_000);
  isUp = true;
  await wait(60_000);
  expect(said()).toEqual(['a']);
});

test.each([
  ['null', null],
  ['the same', 'end'],
])('the look passes over deleted comments, and ends where the cursor is %s', async (_, endCursor) => {
  const read = vi.fn(async (cursor?: string) =>
    cursor
      ? page('a', { hasNextPage: read.mock.calls.length < 9, endCursor })
      : page('c-b', { hasNextPage: true, endCursor: 'end' }),
  );
  const { said } = follow(read);
  reconnect();
  await wait(5000);
  expect(said()).toEqual(['a', 'b', 'c']);
  expect(read).toHaveBeenCalledTimes(2);
});

test('what an event doesn’t say stays as it was', async () => {
  const { events, read } = follow(async () => page(''));
  const tell = (liveStreamLiked: object | null) => act(() => events.next({ data: { liveStreamLiked } }));
  await wait(100);
  await tell({ __typename: 'Count', count: 7 });
  await tell({ __typename: 'LiveStream' });
  await tell(null);
  await wait(1000);
  expect(read().likeCount).toBe(7);
});

test('what a crowd says is drawn together, and the latest of it is kept', async () => {
  const { events, read, said, draws } = follow(async () => page(''));
  await wait(100);
  const drawn = draws();
  for (let number = 1; number <= 3000; number += 1) {
    const comment = { __typename: 'Comment', id: `${number}`, createdAt: number };
    events.next({ data: { liveStreamCommentCreated: comment } });
    if (number % 100 === 0) await wait(100);
  }
  await wait(400);
  expect(draws() - drawn).toBeLessThan(10);
  expect([read().isCrowd, said().length, said().at(0), said().at(-1)]).toEqual([true, 2000, '1001', '3000']);
  await wait(400);
  expect(read().isCrowd).toBe(false);
});

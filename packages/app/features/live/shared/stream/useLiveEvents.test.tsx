import { ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import { from, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '~/data/client/createGraphqlClient';
import { tellGap } from '~/data/client/eventGaps';
import { transportError } from '~/data/client/OperationError';
import { useLiveEvents } from './useLiveEvents';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

/** Follows a stream whose comments are read by `read`. */
function follow(read: (cursor?: string) => Promise<object>, missesNothing?: boolean) {
  const events = new Subject<ApolloLink.Result>();
  const link = new ApolloLink(({ operationType, variables }) =>
    operationType === 'subscription'
      ? events
      : from(read(variables.pageInput.cursor).then((liveStreamComments) => ({ data: { liveStreamComments } }))),
  );
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const client = createGraphqlClient({ getAccessToken: async () => null, preferences });
  client.setLink(link);
  const { result } = renderHook(() => useLiveEvents('evening', { skip: false, missesNothing }), {
    wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider>,
  });
  return { events, read: () => result.current, said: () => result.current.comments.map(({ id }) => id) };
}

const page = (ids: string, pageInfo: object = { hasNextPage: false }) => ({
  edges: [...ids].map((id) => ({ node: id === '-' ? null : { __typename: 'Comment', id, createdAt: id.charCodeAt(0) } })),
  pageInfo,
});

test('after an outage one look at a time goes on until it has found what was said, also after the last gap', async () => {
  let requests = 0;
  let isUp = false;
  let now = 'a';
  const { said } = follow(async () => {
    requests += 1;
    if (!isUp) throw transportError(new Error('Unavailable'));
    return page(now);
  });
  for (let gap = 0; gap < 8; gap += 1) {
    tellGap();
    await wait(5000);
  }
  expect(requests).toBeLessThan(7);
  isUp = true;
  await wait(60_000);
  expect(said()).toEqual(['a']);

  now = 'ab';
  requests = 0;
  tellGap();
  await wait(900);
  tellGap();
  await wait(5000);
  expect(said()).toEqual(['a', 'b']);
  expect(requests).toBe(1);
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
  tellGap();
  await wait(5000);
  expect(said()).toEqual(['a', 'b', 'c']);
  expect(read).toHaveBeenCalledTimes(2);
});

test('a gift whose event was left out comes to the artist; the audience doesn’t ask for it', async () => {
  const [artist, fan] = [true, false].map((missesNothing) => follow(async () => page('a'), missesNothing));
  tellGap(true);
  await wait(5000);
  expect([artist?.said(), fan?.said()]).toEqual([['a'], []]);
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

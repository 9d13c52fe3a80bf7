/*
 * Runs the hook with a real Apollo client whose link is replaced: subscriptions listen to a
 * subject that the test feeds, and queries get their pages from a function of the test. Events and
 * fetched comments are first gathered, and reach the hook's result only with its next update,
 * every 400 ms. Catching up also begins with a delay of a second, so the tests let fake time pass
 * before they look.
 */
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

/**
 * The async variant lets promises settle between timers, which the fetching of several pages
 * needs, and `act` applies the renders that follow.
 */
const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

/** Renders the hook for a stream whose pages of comments come from `fetchPage`. */
function renderLiveEvents(fetchPage: (cursor?: string) => Promise<object>, fetchesAllMissed = false) {
  const events = new Subject<ApolloLink.Result>();
  // All three subscriptions share the subject, so each gets every event and takes only its own
  // field from it.
  const link = new ApolloLink(({ operationType, variables }) =>
    operationType === 'subscription'
      ? events
      : from(fetchPage(variables.pageInput.cursor).then((liveStreamComments) => ({ data: { liveStreamComments } }))),
  );
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const client = createGraphqlClient({ getAccessToken: async () => null, preferences });
  // Must come before the hook is rendered, since its subscriptions start then.
  client.setLink(link);
  let renders = 0;
  const { result } = renderHook(
    () => {
      renders += 1;
      return useLiveEvents('evening', { skip: false, fetchesAllMissed });
    },
    { wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider> },
  );
  // A function, since `result.current` is replaced with each render.
  const ids = () => result.current.comments.map(({ id }) => id);
  return { events, result, ids, countRenders: () => renders };
}

/**
 * Each letter is a comment whose time is its character code, so a comes before b. A dash is an
 * edge without a node, as for a deleted comment.
 */
const page = (ids: string, pageInfo: object = { hasNextPage: false }) => ({
  edges: [...ids].map((id) => ({ node: id === '-' ? null : { __typename: 'Comment', id, createdAt: id.charCodeAt(0) } })),
  pageInfo,
});

const reconnect = () => act(() => void connectionEvents.dispatchEvent(new Event('reconnected')));

test('after a lost connection, missed comments are requested until the server answers', async () => {
  let isUp = false;
  // Comments are added only after all pages have come, so the failed attempts leave nothing
  // behind.
  const { ids } = renderLiveEvents(async () => {
    if (!isUp) throw transportError(new Error('Unavailable'));
    return page('a');
  });
  reconnect();
  await wait(20_000);
  isUp = true;
  await wait(60_000);
  expect(ids()).toEqual(['a']);
});

test.each([
  ['null', null],
  ['the same', 'end'],
])('fetching missed comments skips deleted ones, and ends when the cursor is %s', async (_, endCursor) => {
  const fetchPage = vi.fn(async (cursor?: string) =>
    cursor
      ? page('a', { hasNextPage: fetchPage.mock.calls.length < 9, endCursor })
      : page('c-b', { hasNextPage: true, endCursor: 'end' }),
  );
  const { ids } = renderLiveEvents(fetchPage);
  reconnect();
  await wait(5000);
  expect(ids()).toEqual(['a', 'b', 'c']);
  // One call without a cursor and one with 'end'. The second answer brings no new cursor, so it is
  // the last, although it promises a next page.
  expect(fetchPage).toHaveBeenCalledTimes(2);
});

// Nothing reconnects here: only `fetchesAllMissed` makes the hook fetch when it is rendered.
test.each([
  ['the artist, who thanks for gifts, has all earlier comments', true, 'abc'],
  ["a fan's list fetches its earlier comments by itself", false, ''],
])('when the screen opens, %s', async (_, isArtist, shown) => {
  const { ids } = renderLiveEvents(
    async (cursor) => (cursor ? page('a') : page('cb', { hasNextPage: true, endCursor: 'end' })),
    isArtist,
  );
  await wait(5000);
  expect(ids().join('')).toBe(shown);
});

test('an event without a count leaves the last count', async () => {
  const { events, result } = renderLiveEvents(async () => page(''));
  const push = (liveStreamLiked: object | null) => act(() => events.next({ data: { liveStreamLiked } }));
  // A subject doesn't repeat past events, so the subscriptions must be listening before the first
  // push.
  await wait(100);
  await push({ __typename: 'Count', count: 7 });
  await push({ __typename: 'LiveStream' });
  await push(null);
  await wait(1000);
  expect(result.current.likeCount).toBe(7);
});

test('comments of a crowd are rendered together, and only the latest are kept', async () => {
  const { events, result, ids, countRenders } = renderLiveEvents(async () => page(''));
  await wait(100);
  const before = countRenders();
  for (let number = 1; number <= 3000; number += 1) {
    const comment = { __typename: 'Comment', id: `${number}`, createdAt: number };
    // Needs no `act`: a pushed comment only goes into a ref, and the timer renders it later.
    events.next({ data: { liveStreamCommentCreated: comment } });
    if (number % 100 === 0) await wait(100);
  }
  await wait(400);
  // The 3000 comments take about 3 seconds, which is some eight updates with one render each.
  expect(countRenders() - before).toBeLessThan(10);
  expect([result.current.isCrowd, ids().length, ids().at(0), ids().at(-1)]).toEqual([true, 2000, '1001', '3000']);
  // One more update, to which no comment was added, ends the crowd.
  await wait(400);
  expect(result.current.isCrowd).toBe(false);
});

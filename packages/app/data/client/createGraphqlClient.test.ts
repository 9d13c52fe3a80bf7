// @vitest-environment jsdom
import { gql } from '@apollo/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from './createGraphqlClient';

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs the function that `beforeEach` returns after each test, so no fake clock is left
  // behind for the next one.
  return () => vi.useRealTimers();
});

function start() {
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const end = new AbortController();
  return { end, cache: createGraphqlClient({ getAccessToken: async () => null, preferences }, end.signal).cache };
}

test('a client that was replaced leaves no timer, which would keep all its data in memory', () => {
  const { end } = start();
  // Shows that there is a timer at all. Without this, the zero after `abort` would prove nothing.
  expect(vi.getTimerCount()).toBe(1);
  end.abort();
  expect(vi.getTimerCount()).toBe(0);
});

test('an open page updates texts such as "a day ago"', () => {
  const { cache } = start();
  const query = gql`{ comment { createdAt formattedCreatedAt @client } }`;
  const comment = { __typename: 'Comment', createdAt: Date.now(), formattedCreatedAt: null };
  cache.writeQuery({ query, data: { comment } });
  const show = vi.fn();
  cache.watch({ query, optimistic: true, immediate: true, callback: ({ result }) => show(result) });
  // This moves the time on by a day but fires no timer. The minute after it lets the cache's clock
  // tick, which gives `show` its second call; the first came from `immediate`.
  vi.setSystemTime(Date.now() + 24 * 3_600_000);
  vi.advanceTimersByTime(60_000);
  const shown = ['a few seconds ago', 'a day ago'];
  expect(show.mock.calls).toMatchObject(shown.map((formattedCreatedAt) => [{ comment: { formattedCreatedAt } }]));
});

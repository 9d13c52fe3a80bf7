// @vitest-environment jsdom
import { gql } from '@apollo/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from './createGraphqlClient';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

function start() {
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const end = new AbortController();
  return { end, cache: createGraphqlClient({ getAccessToken: async () => null, preferences }, end.signal).cache };
}

test('a client that was replaced leaves no timer, which would keep all its data in memory', () => {
  const { end, cache } = start();
  const query = gql`{ ticket { isUsed expiredAt canUseTicket @client } }`;
  const show = (expiredAt: number) => {
    const ticket = { __typename: 'TicketStatus', isUsed: false, expiredAt, canUseTicket: null };
    cache.writeQuery({ query, data: { ticket } });
    expect(cache.readQuery({ query })).toMatchObject({ ticket: { canUseTicket: true } });
  };
  show(Date.now() + 2e9);
  expect(vi.getTimerCount()).toBe(1);
  end.abort();
  // A screen that is just closing still reads it.
  show(Date.now() + 1e9);
  expect(vi.getTimerCount()).toBe(0);
});

test('whoever comes back to the page reads how long ago it is now', () => {
  const { cache } = start();
  const query = gql`{ comment { createdAt formattedCreatedAt @client } }`;
  const comment = { __typename: 'Comment', createdAt: Date.now(), formattedCreatedAt: null };
  cache.writeQuery({ query, data: { comment } });
  const show = vi.fn();
  cache.watch({ query, optimistic: true, immediate: true, callback: ({ result }) => show(result) });
  vi.setSystemTime(Date.now() + 24 * 3_600_000);
  document.dispatchEvent(new Event('visibilitychange'));
  vi.advanceTimersByTime(10_000);
  const shown = ['a few seconds ago', 'a day ago'];
  expect(show.mock.calls).toMatchObject(shown.map((formattedCreatedAt) => [{ comment: { formattedCreatedAt } }]));
});

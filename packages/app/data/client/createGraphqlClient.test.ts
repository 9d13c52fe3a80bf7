// @vitest-environment jsdom
import { gql } from '@apollo/client';
import { expect, test, vi } from 'vitest';
import { createGraphqlClient } from './createGraphqlClient';

test('a client that was replaced leaves no timer, which would keep all its data in memory', () => {
  vi.useFakeTimers();
  const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
  const end = new AbortController();
  const { cache } = createGraphqlClient({ getAccessToken: async () => null, preferences }, end.signal);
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
  vi.useRealTimers();
});

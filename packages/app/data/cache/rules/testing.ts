/*
 * Runs tables of cases, each against a fresh cache, and builds the records they start from.
 * testFields restores one object and reads one local field of it, while testMerges restores a
 * whole cache, writes a mutation's answer and then reads a query. The small builders make
 * references, records and lists in the normalized form that the cache stores, and the rows a query
 * should show for them.
 */
import { gql, type NormalizedCacheObject } from '@apollo/client';
// biome-ignore lint/correctness/noUndeclaredDependencies: only tests import this file.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCache } from '../createCache';

/**
 * This is 1 May 2024, 12:30, since months count from 0. It is local time, so formatted times do
 * not depend on the machine's time zone.
 */
export const now = new Date(2024, 4, 1, 12, 30).getTime();
export const hour = 3_600_000;
export const day = 24 * hour;

/** Tests local fields: what screens read, given an object's other fields. */
export function testFields(rows: [type: string, field: string, given: object, shown: unknown][]) {
  // Relative times and passed dates depend on the clock, so it starts at now in each test.
  beforeEach(() => {
    vi.useFakeTimers({ now });
  });
  afterEach(() => {
    vi.useRealTimers();
  });
  test.each(rows)('%s.%s of %o is %o', (type, field, given, shown) => {
    const cache = createCache();
    cache.restore({
      ROOT_QUERY: { __typename: 'Query', it: { __typename: type, ...given } },
    });
    const data = cache.read<{ it: object }>({ query: gql`{ it { ${field} @client } }`, optimistic: false });
    expect(data?.it).toEqual({ __typename: type, [field]: shown });
  });
}

interface Merge {
  /** What the cache holds. */
  start: object;
  /**
   * Must begin with the field's name, followed by a bracket or a space, because testMerges cuts
   * the name off there.
   */
  mutation: string;
  answer: object | object[] | null;
  /** What a screen reads afterwards. */
  query: string;
  shows: object;
}

/** Checks what screens read after a mutation's answer. */
export function testMerges(cases: Record<string, Merge>) {
  test.each(Object.entries(cases))('%s', (_, { start, mutation, answer, query, shows }) => {
    const cache = createCache();
    cache.restore(start as NormalizedCacheObject);
    const field = mutation.slice(0, mutation.search(/\W/));
    // The answer is stored under ROOT_MUTATION, where the merge rules for mutation fields apply.
    cache.write({ dataId: 'ROOT_MUTATION', query: gql`mutation { ${mutation} }`, result: { [field]: answer } });
    // With partial data allowed, a missing field shows up as a difference from the expected result
    // instead of making the whole read null.
    expect(cache.read({ query: gql(query), optimistic: false, returnPartialData: true }) ?? {}).toMatchObject(shows);
  });
}

export const ref = (id: string) => ({ __ref: id });
export const list = (...ids: string[]) => ({
  __typename: 'PageResult',
  edges: ids.map((id) => ({ __typename: 'Edge', node: ref(id) })),
  pageInfo: {},
});
/**
 * Splits "User:me" into the type "User" and the id "me". The given fields come last, so they win.
 */
export const record = (id: string, fields: object = {}) => ({
  [id]: { __typename: id.split(':')[0], id: id.split(':')[1], ...fields },
});
export const root = (fields: object) => ({ ROOT_QUERY: { __typename: 'Query', ...fields } });
export const viewer = { user: ref('User:me') };
export const balance = (points: number | null) => ({
  prepaidPointBalance: { __typename: 'PrepaidPointBalance', balance: points },
});

/** The selection of a list's rows, and the result expected for it. */
export const nodes = '{ edges { node { id } } }';
export const showing = (...ids: string[]) => ({ edges: ids.map((id) => ({ node: { id } })) });

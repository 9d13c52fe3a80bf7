/*
 * Writes pages into a new cache as a server would answer them, reads the list back and compares it
 * with the one that should be shown. Rows are single letters, so a page or a whole list fits in a
 * short string such as 'abcd'. Pages are written in order, since each one merges into what the
 * earlier ones left, and no cache is shared between test cases. Shelves, rankings and unknown
 * types have documents of their own, because the rules for them hang on the type and field that
 * own the list.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';

interface Page {
  /**
   * The ids of the rows in their order. The last one also serves as the page's end cursor.
   */
  rows: string;
  more?: boolean;
  /**
   * The end cursor of the page before. Without it, the page is merged as a first page.
   */
  cursor?: string;
  /** As an explicit refetch writes it. */
  overwrite?: boolean;
}

/**
 * The edges are asked for no cursor. So a place in the list is known only where a page ended:
 * withCursors copies the page's end cursor to its last edge.
 */
const query = gql`
  query ($pageInput: PageInput, $artistId: ID) {
    gachas(pageInput: $pageInput, artistId: $artistId) {
      edges { node { id } }
      pageInfo { hasNextPage endCursor }
    }
  }
`;

/**
 * The page 'ab' ends at the cursor 'b', so the next one is asked for with 'b'. An empty page has
 * no last letter and ends at null.
 */
const toPage = ({ rows, more = false }: Page) => ({
  __typename: 'PageResult',
  edges: [...rows].map((id) => ({ __typename: 'Edge', node: { __typename: 'Gacha', id } })),
  pageInfo: { __typename: 'PageInfo', hasNextPage: more, endCursor: rows.at(-1) ?? null },
});

function createList(artistId?: string | null) {
  const cache = createCache();
  // pageInput is among the arguments even when its cursor is undefined. mergeFirstPage looks for
  // it: only then may a refetched first page set hasNextPage again on a list that was loaded to
  // its end.
  const write = (page: Page) =>
    cache.writeQuery({
      query,
      variables: { artistId, pageInput: { cursor: page.cursor } },
      data: { gachas: toPage(page) },
      overwrite: page.overwrite,
    });
  const read = (ofArtist = artistId) => {
    // readQuery gives null when a field is missing; the empty object turns that into an undefined
    // list. No pageInput is passed, so this finds the joined list whichever pages it was made of.
    const { gachas } = cache.readQuery<{ gachas: ReturnType<typeof toPage> }>({ query, variables: { artistId: ofArtist } }) ?? {};
    return (
      gachas && {
        rows: gachas.edges.map(({ node }) => node.id).join(''),
        more: gachas.pageInfo.hasNextPage,
        end: gachas.pageInfo.endCursor,
      }
    );
  };
  return { cache, write, read };
}

// Each case lists the pages in the order they arrive, then the list they should leave. Take
// 'abcde' and a refetched 'dab': its last row b is stored second, and both rows down to there, a
// and b, are in the page, so the rest stays. Of c, d and e, d is already in the page, which gives
// 'dabce'. With 'acd' the last row d is stored fourth, but b above it is missing from the page, so
// the page replaces the list.
test.each<[string, Page[], object]>([
  [
    'a further page follows',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', more: true, cursor: 'b' },
    ],
    { rows: 'abcd', more: true, end: 'd' },
  ],
  [
    'a page that is loaded twice is there once',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', cursor: 'b' },
      { rows: 'cd', cursor: 'b' },
    ],
    { rows: 'abcd', more: false, end: 'd' },
  ],
  [
    'a row that ends one page and begins the next is there once',
    [
      { rows: 'ab', more: true },
      { rows: 'bc', more: true, cursor: 'b' },
    ],
    { rows: 'abc', more: true, end: 'c' },
  ],
  [
    'a page that ends where it began is the last one',
    [
      { rows: 'ab', more: true },
      { rows: 'ab', more: true, cursor: 'b' },
    ],
    { rows: 'ab', more: false },
  ],
  ['so is one that ends nowhere', [{ rows: '', more: true }], { rows: '', more: false }],
  [
    'a next page of a list that was replaced meanwhile is left out',
    [
      { rows: 'ab', more: true },
      { rows: 'xy', more: true },
      { rows: 'cd', cursor: 'b' },
    ],
    { rows: 'xy', more: true, end: 'y' },
  ],
  [
    'a refetched first page keeps the rows after it',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', cursor: 'b' },
      { rows: 'xa', more: true },
    ],
    { rows: 'xabcd', more: true, end: 'd' },
  ],
  [
    'without a row in common it replaces the list',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', cursor: 'b' },
      { rows: 'xy', more: true },
    ],
    { rows: 'xy', more: true, end: 'y' },
  ],
  [
    'a row that was removed above drops the rows after the first page',
    [
      { rows: 'abc', more: true },
      { rows: 'de', cursor: 'c' },
      { rows: 'acd', more: true },
    ],
    { rows: 'acd', more: true, end: 'd' },
  ],
  [
    'a row that has moved up is there once',
    [
      { rows: 'abc', more: true },
      { rows: 'de', cursor: 'c' },
      { rows: 'dab', more: true },
    ],
    { rows: 'dabce', more: true, end: 'e' },
  ],
  [
    'a list that was loaded to its end continues when the server has more',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', cursor: 'b' },
      { rows: 'ab', more: true },
      { rows: 'e', cursor: 'd' },
    ],
    { rows: 'abcde', more: false, end: 'e' },
  ],
  [
    'a first page that nothing follows is the whole list',
    [{ rows: 'abcd' }, { rows: 'ab' }],
    { rows: 'ab', more: false, end: 'b' },
  ],
  [
    'an explicit refetch replaces the list',
    [
      { rows: 'ab', more: true },
      { rows: 'cd', cursor: 'b' },
      { rows: 'ab', more: true, overwrite: true },
    ],
    { rows: 'ab', more: true, end: 'b' },
  ],
  ['an emptied list is empty', [{ rows: 'ab' }, { rows: '' }], { rows: '', more: false }],
])('%s', (_, pages, expected) => {
  const { write, read } = createList();
  pages.forEach(write);
  // Only the members that a case names are compared, so a case may leave out the end cursor.
  expect(read()).toMatchObject(expected);
});

test('an absent key argument and one sent as null mean one list; another value means another', () => {
  const { write, read } = createList(null);
  write({ rows: 'ab' });
  expect(read(undefined)).toMatchObject({ rows: 'ab' });
  // A list that was never written reads as undefined, which tells it from an empty one.
  expect(read('x')).toBeUndefined();
});

// The first case stores null, the second has no edges to merge, and in the third withCursors
// filters out the null edge. The merge must not throw on what any of them left.
test.each([
  ['no list', null],
  ['no rows and no page information', { __typename: 'PageResult', edges: null, pageInfo: null }],
  ['a row of nothing', { ...toPage({ rows: 'a' }), edges: [null] }],
])('after an invalid answer (%s) the next one repairs the list', (_, odd) => {
  const { cache, write, read } = createList();
  // The cast lets an answer through that the types forbid. Without variables, it goes to the same
  // list that createList reads.
  cache.writeQuery({ query, data: { gachas: odd } as never });
  expect(read()?.rows ?? '').toBe('');
  write({ rows: 'ab' });
  expect(read()).toEqual({ rows: 'ab', more: false, end: 'b' });
});

test('a next page of a list that was evicted meanwhile is not taken for the list', () => {
  const { write, read } = createList();
  // The cursor 'b' is neither on a stored edge nor the stored end, so mergePage returns what was
  // there: nothing. Otherwise 'cd' would pass for the start of the list.
  write({ rows: 'cd', cursor: 'b' });
  expect(read()).toBeUndefined();
});

test('an evicted record above does not drop the rows after a refetched first page', () => {
  const { cache, write, read } = createList();
  write({ rows: 'abc', more: true });
  write({ rows: 'd', cursor: 'c' });
  // The list still holds a reference to the evicted record. mergeFirstPage skips rows that can't
  // be read when it checks what was above c, so only b and c have to be in the page, and d stays.
  cache.evict({ id: 'Gacha:a' });
  write({ rows: 'bc', more: true });
  expect(read()).toMatchObject({ rows: 'bcd' });
});

// All three start from 'abcd'. For a shelf, one differing row in the page is enough to drop the
// rest: by the ordinary rule, 'xa' would have given 'xabcd'. For a ranking, even an unchanged page
// drops it.
test.each([
  ['a shelf that begins with the same card keeps the rows after it', 'User.organizationPortfolios', 'ab', 'abcd'],
  ['one with another card drops them: the one given for it may have been anywhere', 'User.organizationPortfolios', 'xa', 'xa'],
  ['a ranking is replaced: others may now follow the same leaders', 'RankingPeriod.rankings', 'ab', 'ab'],
])('%s', (_, list, rows, expected) => {
  const cache = createCache();
  const [type = '', field = ''] = list.split('.');
  // The alias gives both lists one shape to read, while the field policy is still found by the
  // type and the field's real name.
  const fragment = gql`
    fragment ${type}List on ${type} {
      list: ${field}(pageInput: $pageInput) {
        edges { node { id } }
        pageInfo { hasNextPage endCursor }
      }
    }
  `;
  const owner = { id: `${type}:1`, fragment };
  const write = (page: Page) => {
    const variables = { pageInput: { cursor: page.cursor } };
    cache.writeFragment({ ...owner, variables, data: { __typename: type, list: toPage(page) } });
  };
  write({ rows: 'ab', more: true });
  write({ rows: 'cd', cursor: 'b' });
  // More must follow here: a first page that nothing follows would be the whole list in any case,
  // and the three rules would look alike.
  write({ rows, more: true });
  const shown = cache.readFragment<{ list: ReturnType<typeof toPage> }>(owner);
  expect(shown?.list.edges.map(({ node }) => node.id).join('')).toBe(expected);
});

test('a shelf whose cards name their owner stays as long as it was when it is asked for again', () => {
  const cache = createCache();
  const query = gql`
    query Shelf($pageInput: PageInput) {
      user { id organizationPortfolios(pageInput: $pageInput) { edges { node { id number user { id } } } pageInfo { hasNextPage endCursor } } }
    }
  `;
  const user = { __typename: 'User', id: '1' };
  const write = (page: Page) => {
    const { edges, ...rest } = toPage(page);
    // identityPolicies join the ids of card and holder, as in UserItem:a-1. A shelf drops its rest
    // as soon as one row differs, so a repeated answer has to lead to the same ids.
    const cards = edges.map((edge) => ({ ...edge, node: { __typename: 'UserItem', id: edge.node.id, number: 1, user } }));
    const variables = { pageInput: { cursor: page.cursor } };
    cache.writeQuery({ query, variables, data: { user: { ...user, organizationPortfolios: { ...rest, edges: cards } } } });
  };
  write({ rows: 'ab', more: true });
  write({ rows: 'cd', cursor: 'b' });
  write({ rows: 'ab', more: true });
  expect(cache.readQuery<{ user: { organizationPortfolios: ReturnType<typeof toPage> } }>({ query })?.user).toMatchObject({
    organizationPortfolios: { edges: [...'abcd'].map((id) => ({ node: { id } })) },
  });
});

test('what is of a type that is newer than this version is left out: a row, its record, an author', () => {
  const cache = createCache();
  const query = gql`{
    user { id feeds { edges { node { ... on Feed { id data { ... on Comment { id commenter { ... on User { id } } } } } } } } }
  }`;
  const feed = (id: string, data: object) => ({ node: { __typename: 'Feed', id, data } });
  const comment = { __typename: 'Comment', id: 'c', commenter: { __typename: 'Robot' } };
  // The first row is itself of an unknown type, the second links to a record of one, and the third
  // stays but loses its commenter. The test needs names that objectTypes doesn't contain.
  const edges = [{ node: { __typename: 'Advert' } }, feed('a', { __typename: 'Raffle' }), feed('b', comment)];
  const feeds = { __typename: 'PageResult', edges: edges.map((edge) => ({ __typename: 'Edge', ...edge })) };
  cache.writeQuery({ query, data: { user: { __typename: 'User', id: 'u', feeds } } });
  expect(cache.readQuery({ query })).toMatchObject({
    user: { feeds: { edges: [{ node: { id: 'b', data: { id: 'c', commenter: null } } }] } },
  });
});

test('a record that was removed leaves the list without a request', () => {
  const { cache, write, read } = createList();
  write({ rows: 'abc' });
  // The reference to b stays in the list and is left out on reading. The query still counts as
  // complete, so nothing has to be fetched.
  cache.evict({ id: 'Gacha:b' });
  expect(read()).toMatchObject({ rows: 'ac' });
});

test.each([
  ['keeps what is behind it', 'ab', { rows: 'abcd', more: false, end: 'd' }],
  ['replaces the list when a row was removed', 'bx', { rows: 'bx', more: true, end: '' }],
])("a first page that doesn't say where it ends %s", (_, rows, expected) => {
  const { cache, write, read } = createList();
  write({ rows: 'ab', more: true });
  write({ rows: 'cd', cursor: 'b' });
  // Without page info, the stored one stays as long as the rows behind the page do. With 'bx', x
  // isn't in the list, so the rows are replaced and the old end 'd' goes with them.
  const { pageInfo, ...page } = toPage({ rows });
  cache.writeQuery({ query: gql`{ gachas { edges { node { id } } } }`, data: { gachas: page } });
  expect(read()).toEqual(expected);
});

test('a first page that a home shows leaves a list complete that was loaded to its end', () => {
  const { cache, write, read } = createList();
  write({ rows: 'ab', more: true });
  // This query has no pageInput, so the merge keeps the stored hasNextPage, whatever the page
  // itself says.
  const showOnHome = (rows: string) =>
    cache.writeQuery({
      query: gql`{ gachas { edges { node { id } } pageInfo { hasNextPage endCursor } } }`,
      data: { gachas: toPage({ rows, more: true }) },
    });
  write({ rows: 'cd', more: true, cursor: 'b' });
  showOnHome('ab');
  expect(read()).toEqual({ rows: 'abcd', more: true, end: 'd' });
  write({ rows: 'e', cursor: 'd' });
  showOnHome('xa');
  expect(read()).toEqual({ rows: 'xabcde', more: false, end: 'e' });
  // The same rows, now asked for with pageInput, open the list's end again.
  write({ rows: 'xa', more: true });
  expect(read()).toMatchObject({ more: true });
});

test('a list that is not paged is replaced', () => {
  const { cache, read } = createList();
  // No end cursor was ever stored, so the second answer counts as the whole list. In a paged list,
  // c would have stayed behind 'xab'.
  for (const rows of ['abc', 'xab']) {
    const { pageInfo, ...page } = toPage({ rows });
    cache.writeQuery({ query: gql`{ gachas { edges { node { id } } } }`, data: { gachas: page } });
  }
  expect(read()?.rows).toBe('xab');
});

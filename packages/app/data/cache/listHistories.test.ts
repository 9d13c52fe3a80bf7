import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';

interface Row {
  id: string;
  /** When it came to its place in the list. */
  place: number;
}

interface Kind {
  type: string;
  owner: string;
  list: string;
  node: string;
  toNode: (row: Row) => object;
  isAscending?: boolean;
  /** The mutations by which the user changes the list. */
  own?: { add: string; remove: string };
}

const comments: Kind = {
  type: 'Item',
  owner: 'item(id: "x")',
  list: 'comments',
  node: 'id',
  toNode: ({ id }) => ({ __typename: 'Comment', id }),
  own: { add: 'createItemComment(id: "x")', remove: 'deleteItemComment(id: "x", commentId: $id)' },
};

const collection: Kind = {
  type: 'Collection',
  owner: 'collection(id: "x")',
  list: 'collectionItems',
  node: 'id item { id }',
  toNode: ({ id }) => ({ __typename: 'CollectionItem', id, item: { __typename: 'Item', id } }),
  isAscending: true,
  own: {
    add: 'addItemToCollection(collectionId: "x", itemId: $id)',
    remove: 'removeItemFromCollection(collectionId: "x", itemId: $id)',
  },
};

/** Cards come by draws and trades. */
const shelf: Kind = {
  type: 'User',
  owner: 'user',
  list: 'organizationPortfolios',
  node: 'id user { id }',
  toNode: ({ id }) => ({ __typename: 'UserItem', id, user: { __typename: 'User', id: 'x' } }),
};

/** The same with each run, so that a history that fails can be looked at. */
function chances(seed: number) {
  let state = seed;
  return (below: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

interface Request {
  visit: number;
  limit: number;
  cursor?: string | null;
}

interface Shown {
  edges: { node: { id: string } }[];
  pageInfo: { hasNextPage: boolean; endCursor: string | null };
}

/** A list on the server, and the cache of a user who visits it now and then. */
function createHistory(kind: Kind, seed: number) {
  const { type, owner, list, node, toNode, isAscending, own } = kind;
  const chance = chances(seed);
  const pick = <T>(all: readonly T[]) => all[chance(all.length)];
  const cache = createCache();
  const query = gql`
    query ($pageInput: PageInput) {
      owner: ${owner} { id list: ${list}(pageInput: $pageInput) { edges { node { ${node} } } pageInfo { hasNextPage endCursor } } }
    }
  `;
  let rows: Row[] = [];
  let time = 0;
  let visit = 0;
  let isFresh = false;
  let underWay: (Request & { answer: object })[] = [];

  function answer({ limit, cursor }: Request) {
    const rest = rows.filter(({ place }) => !cursor || (isAscending ? place > Number(cursor) : place < Number(cursor)));
    const page = rest.slice(0, limit);
    const edges = page.map((row) => ({ __typename: 'Edge', node: toNode(row) }));
    const endCursor = page.at(-1)?.place.toString() ?? null;
    const pageInfo = { __typename: 'PageInfo', hasNextPage: rest.length > limit, endCursor };
    return { owner: { __typename: type, id: 'x', list: { __typename: 'PageResult', edges, pageInfo } } };
  }
  const read = () => cache.readQuery<{ owner?: { list: Shown } }>({ query })?.owner?.list;

  function ask(cursor?: string | null) {
    const request = { visit, limit: 2 + chance(3), cursor };
    underWay.push({ ...request, answer: answer(request) });
    return request.limit;
  }
  function open() {
    visit += 1;
    isFresh = false;
    return ask();
  }
  function scroll() {
    const { hasNextPage, endCursor } = read()?.pageInfo ?? {};
    if (isFresh && hasNextPage && !underWay.some((request) => request.visit === visit)) ask(endCursor);
  }
  /** Answers come in any order, also when the user has left. */
  function arrive() {
    const request = pick(underWay);
    if (!request) return;
    underWay = underWay.filter((other) => other !== request);
    cache.writeQuery({ query, variables: { pageInput: { cursor: request.cursor } }, data: request.answer });
    isFresh ||= request.visit === visit;
  }

  function gain() {
    time += 1;
    const row = { id: String(time), place: time };
    rows = isAscending ? [...rows, row] : [row, ...rows];
    return row;
  }
  function lose(lost = pick(rows)) {
    rows = rows.filter((row) => row !== lost);
  }
  function mutate(mutation: string, row: Row) {
    const [field = ''] = mutation.split('(');
    const document = gql`mutation ($id: ID) { ${mutation} { ${node} } }`;
    cache.write({ dataId: 'ROOT_MUTATION', query: document, variables: { id: row.id }, result: { [field]: toNode(row) } });
    // The client asks anew for what was under way.
    underWay = underWay.map((request) => ({ ...request, answer: answer(request) }));
  }

  const trade = () => {
    lose();
    gain();
  };
  const add = () => own && mutate(own.add, gain());
  const remove = () => {
    const id = pick(read()?.edges ?? [])?.node.id;
    const row = rows.find((other) => other.id === id);
    if (!own || !row) return;
    lose(row);
    mutate(own.remove, row);
  };
  const changes = own ? [gain, gain, lose, add, remove] : [gain, trade];

  return {
    /** Lets some time pass, and then reads the list to its end. */
    next() {
      for (let step = 0; step < 12; step++) pick<() => unknown>(chance(3) ? [open, scroll, arrive] : changes)?.();
      while (own && rows.length > 12) lose();
      while (underWay.length) arrive();

      const firstRows = open();
      arrive();
      for (let page = 0; page < rows.length && read()?.pageInfo.hasNextPage; page++) {
        scroll();
        arrive();
      }
      const there = rows.map(({ id }) => id);
      const shown = read()?.edges.map((edge) => edge.node.id) ?? [];
      // What others have removed further down stays until the list begins anew, but for cards: they are in other hands.
      return { there, shown: shown.filter((id, place) => !own || place < firstRows || there.includes(id)) };
    },
  };
}

test.each([
  ['comments, the newest first', comments],
  ['a collection, the oldest first', collection],
  ['a shelf of cards', shelf],
])('%s: a visit shows each row in its place, whatever came before it', (_, kind) => {
  for (let seed = 1; seed <= 15; seed++) {
    const history = createHistory(kind, seed);
    for (let time = 1; time <= 20; time++) {
      const { there, shown } = history.next();
      expect(shown, `history ${seed}, at the end of its time ${time}`).toEqual(there);
    }
  }
});

/*
 * Plays random histories of a list on a model server and of a user who visits it through a real
 * cache. Rows come and go on the server while pages are requested, arrive late or out of order,
 * and mutations are written to the cache. After each stretch of time the list is read to its end
 * and compared with the server's rows. One cache lives through a whole history, so whatever an
 * earlier visit left behind can spoil a later one.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';

interface Row {
  id: string;
  /** The list is sorted by this. */
  addedAt: number;
}

/**
 * The strings are pieces of GraphQL that createHistory puts into its query and mutations. Without
 * own mutations, the list changes by new rows and trades alone.
 */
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
  // The row and its item share an id, so $id fits wherever a mutation wants the item's. The item
  // has to be there: isRow leaves out a row whose linked record can't be read.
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
  // The holder is the owner of the list, 'x', in every answer, so a card keeps its cache id from
  // one answer to the next.
  toNode: ({ id }) => ({ __typename: 'UserItem', id, user: { __typename: 'User', id: 'x' } }),
};

/** Random numbers from a seed, so that a history that fails can be repeated. */
function createRandom(seed: number) {
  let state = seed;
  return (below: number) => {
    // Math.imul and the shift keep the state a whole number from 0 to 2 ** 32 - 1, so the result
    // is always less than `below`. From seed 1 the state becomes 1015568748, about 0.236 of the
    // range, and random(5) gives 1.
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
  const random = createRandom(seed);
  // Undefined when there is nothing to pick from; the callers rely on that.
  const pick = <T>(all: readonly T[]) => all[random(all.length)];
  const cache = createCache();
  const query = gql`
    query ($pageInput: PageInput) {
      owner: ${owner} { id list: ${list}(pageInput: $pageInput) { edges { node { ${node} } } pageInfo { hasNextPage endCursor } } }
    }
  `;
  let rows: Row[] = [];
  let time = 0;
  let visit = 0;
  // Whether an answer to the current visit has arrived. Until then the list may be an old one, and
  // scrolling asks for nothing.
  let isFresh = false;
  let pending: (Request & { answer: object })[] = [];

  // Compares times instead of looking for the cursor's row, so it works after that row was
  // removed. With the rows 5 to 1, newest first, the cursor '4' and a limit of 2 give 3 and 2, the
  // end cursor '2' and a next page.
  function answer({ limit, cursor }: Request) {
    const rest = rows.filter(({ addedAt }) => !cursor || (isAscending ? addedAt > Number(cursor) : addedAt < Number(cursor)));
    const page = rest.slice(0, limit);
    const edges = page.map((row) => ({ __typename: 'Edge', node: toNode(row) }));
    const endCursor = page.at(-1)?.addedAt.toString() ?? null;
    const pageInfo = { __typename: 'PageInfo', hasNextPage: rest.length > limit, endCursor };
    return { owner: { __typename: type, id: 'x', list: { __typename: 'PageResult', edges, pageInfo } } };
  }
  const read = () => cache.readQuery<{ owner?: { list: Shown } }>({ query })?.owner?.list;

  function fetchPage(cursor?: string | null) {
    const request = { visit, limit: 2 + random(3), cursor };
    // The answer is fixed now, so by the time it arrives it may be outdated.
    pending.push({ ...request, answer: answer(request) });
    return request.limit;
  }
  function open() {
    visit += 1;
    isFresh = false;
    return fetchPage();
  }
  function scroll() {
    const { hasNextPage, endCursor } = read()?.pageInfo ?? {};
    if (isFresh && hasNextPage && !pending.some((request) => request.visit === visit)) fetchPage(endCursor);
  }
  /** Answers come in any order, also when the user has left. */
  function arrive() {
    const request = pick(pending);
    if (!request) return;
    pending = pending.filter((other) => other !== request);
    cache.writeQuery({ query, variables: { pageInput: { cursor: request.cursor } }, data: request.answer });
    isFresh ||= request.visit === visit;
  }

  function addRow() {
    time += 1;
    const row = { id: String(time), addedAt: time };
    // Keeps the rows in the order in which the server lists them; answer doesn't sort.
    rows = isAscending ? [...rows, row] : [row, ...rows];
    return row;
  }
  function removeRow(lost = pick(rows)) {
    rows = rows.filter((row) => row !== lost);
  }
  function mutate(mutation: string, row: Row) {
    const [field = ''] = mutation.split('(');
    const document = gql`mutation ($id: ID) { ${mutation} { ${node} } }`;
    // Only the mutation's result is written here. Changing the list accordingly is left to the
    // cache.
    cache.write({ dataId: 'ROOT_MUTATION', query: document, variables: { id: row.id }, result: { [field]: toNode(row) } });
    // The client repeats the requests that are still pending.
    pending = pending.map((request) => ({ ...request, answer: answer(request) }));
  }

  const trade = () => {
    // Removing comes first, so that the new card can't be the one given away.
    removeRow();
    addRow();
  };
  const add = () => own && mutate(own.add, addRow());
  const remove = () => {
    // The user can remove only what is shown. If the server has lost that row already, nothing
    // happens.
    const id = pick(read()?.edges ?? [])?.node.id;
    const row = rows.find((other) => other.id === id);
    if (!own || !row) return;
    // The row has to be gone before mutate answers the pending requests again.
    removeRow(row);
    mutate(own.remove, row);
  };
  const changes = own ? [addRow, addRow, removeRow, add, remove] : [addRow, trade];

  return {
    /** Lets some time pass, and then reads the list to its end. */
    next() {
      // Two steps in three read, the others change the list.
      for (let step = 0; step < 12; step++) pick<() => unknown>(random(3) ? [open, scroll, arrive] : changes)?.();
      while (own && rows.length > 12) removeRow();
      // Late answers all arrive before the last visit, so the next answer can only be its own.
      while (pending.length) arrive();

      const firstRows = open();
      arrive();
      // The bound ends the loop even if the list claims forever that more follows.
      for (let page = 0; page < rows.length && read()?.pageInfo.hasNextPage; page++) {
        scroll();
        arrive();
      }
      const expected = rows.map(({ id }) => id);
      const shown = read()?.edges.map((edge) => edge.node.id) ?? [];
      // Rows further down that others have removed stay until the list is replaced. Cards must not: they have another owner.
      return { expected, shown: shown.filter((id, index) => !own || index < firstRows || expected.includes(id)) };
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
      const { expected, shown } = history.next();
      // The message names the seed, with which the same history can be played again.
      expect(shown, `history ${seed}, at the end of its time ${time}`).toEqual(expected);
    }
  }
});

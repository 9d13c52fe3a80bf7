/*
 * Checks what is read from the cache after collections are created, filled and deleted, and how
 * their publish state follows from status and dates. The table cases derive one field from a few
 * stored ones; the merge cases start from given records, apply a mutation with its answer and
 * compare the result of a query. The tests at the end use a cache of their own and follow a
 * deletion through to the items and rows around it.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from '../createCache';
import { hour, list, nodes, now, record, ref, root, showing, testFields, testMerges } from './testing';

/**
 * Started just before `now` and has no end, so it counts as published. The cases below override
 * single fields, except the archived one, which also moves the start to show that the status
 * outranks a future start.
 */
const isOut = { status: 'published', startedAt: now - 1, endedAt: null };

testFields([
  ['UserCollection', 'totalOwnedItemCount', { ownedItems: [{ ownedCount: 2 }, { ownedCount: 0 }] }, 1],
  ['Collection', 'publishState', isOut, 'published'],
  ['Collection', 'publishState', { ...isOut, endedAt: now + hour }, 'published'],
  ['Collection', 'publishState', { ...isOut, startedAt: now + 1 }, 'scheduled'],
  ['Collection', 'publishState', { ...isOut, startedAt: null }, 'scheduled'],
  ['Collection', 'publishState', { ...isOut, endedAt: now - 1 }, 'hidden'],
  ['Collection', 'publishState', { ...isOut, status: 'unpublished' }, 'hidden'],
  ['Collection', 'publishState', { ...isOut, status: 'archived', startedAt: now + 1 }, 'hidden'],
]);

/**
 * The item's id in the arguments differs from the row's id in the answer: the row `p2` joins the
 * list, while the item `new` gets the collection.
 */
const place = 'addItemToCollection(collectionId: "c", itemId: "new") { id item { id } }';
const answer = { __typename: 'CollectionItem', id: 'p2', item: { __typename: 'Item', id: 'new' } };
/**
 * Spread after `list()`, so this `pageInfo` replaces one built there.
 */
const page = { pageInfo: { endCursor: '1' } };

testMerges({
  'a new collection leads the lists that begin with the newest': {
    start: {
      ...root({ 'artistCollections:{}': list('Collection:a'), 'artistCollections:{"orderBy":"asc"}': list('Collection:a') }),
      ...record('Collection:a'),
    },
    mutation: 'createCollection(inputs: {}) { id }',
    answer: { __typename: 'Collection', id: 'new' },
    query: `{ newest: artistCollections ${nodes} oldest: artistCollections(orderBy: asc) ${nodes} }`,
    shows: { newest: showing('new', 'a'), oldest: showing('a') },
  },
  'an added item is in the list of the whole collection, and has the collection': {
    start: {
      ...root({ it: ref('Collection:c'), item: ref('Item:new') }),
      ...record('Collection:c', {
        itemCount: 1,
        'collectionItems:{}': { ...list('CollectionItem:p1'), ...page },
        'collectionItems:{"label":"autumn","firstLabel":false}': list('CollectionItem:p1'),
      }),
      ...record('CollectionItem:p1'),
      ...record('Item:new', { collection: null }),
    },
    mutation: place,
    answer,
    query: `{
      it { itemCount collectionItems ${nodes} autumn: collectionItems(firstLabel: false, label: "autumn") ${nodes} }
      item { collection { id } }
    }`,
    shows: {
      it: { itemCount: 2, collectionItems: showing('p1', 'p2'), autumn: showing('p1') },
      item: { collection: { id: 'c' } },
    },
  },
});

test('a deleted item is removed from its collection', () => {
  const cache = createCache();
  cache.restore({
    ...root({ it: ref('Collection:c') }),
    ...record('Collection:c', { 'collectionItems:{}': list('CollectionItem:p1', 'CollectionItem:p2') }),
    ...record('CollectionItem:p1', { item: ref('Item:i1') }),
    ...record('CollectionItem:p2', { item: ref('Item:i2') }),
    ...record('Item:i1'),
    ...record('Item:i2'),
  });
  const remove = gql`mutation { artistRemoveItem(id: "i1") { id } }`;
  // Written the way the answer to a mutation is, so the merge rules run without a server.
  cache.write({
    dataId: 'ROOT_MUTATION',
    query: remove,
    result: { artistRemoveItem: { __typename: 'Item', id: 'i1' } },
  });
  const shown = cache.readQuery({ query: gql`{ it { collectionItems { edges { node { id item { id } } } } } }` });
  // An array has to match in length too, so a leftover row for `i1` would fail here.
  expect(shown).toMatchObject({ it: { collectionItems: { edges: [{ node: { item: { id: 'i2' } } }] } } });
});

test('the items of a deleted collection can still be read, and an answer about them brings no row back', () => {
  const cache = createCache();
  cache.restore({
    ...root({ 'artistCollections:{}': list('Collection:a', 'Collection:b'), artistItems: list('Item:i') }),
    ...record('Collection:a'),
    ...record('Collection:b'),
    ...record('Item:i', { collection: ref('Collection:a') }),
  });
  const remove = gql`mutation { removeCollection(id: "a") { id } }`;
  cache.write({
    dataId: 'ROOT_MUTATION',
    query: remove,
    result: { removeCollection: { __typename: 'Collection', id: 'a' } },
  });
  // The stored item still points at `Collection:a`; the read rule turns that dangling reference
  // into null.
  const items = gql`{ artistItems { edges { node { id collection { id } } } } }`;
  expect(cache.readQuery({ query: items })).toMatchObject({
    artistItems: { edges: [{ node: { id: 'i', collection: null } }] },
  });

  // This answer names the deleted collection and so writes its record anew. A row merely hidden by
  // the missing record would show up again; one taken out of the list stays gone.
  cache.writeFragment({
    id: 'Item:i',
    fragment: gql`fragment It on Item { collection { id } }`,
    data: { collection: { __typename: 'Collection', id: 'a' } },
  });
  expect(cache.readQuery({ query: gql`{ artistCollections ${nodes} }` })).toMatchObject({ artistCollections: showing('b') });
});

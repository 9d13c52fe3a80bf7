/*
 * Tests how artists manage collections, and what fans then see, by sending GraphQL to one platform
 * that is started for the whole file. The reset before each test lets tests change or delete the
 * seeded collections freely. signIn gives a function that sends queries as that user, so one test
 * can act as the artist and then look as a fan. Refusals are recognised by their error code or by
 * the path of the refused field.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { minute } from '../world/clock.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
// The upload is recorded after the reset, so that each test starts with a complete picture of
// artist-1 at the path that the shared inputs name.
beforeEach(async () => {
  await platform.control('reset');
  const upload = { ownerId: 'artist-1', contentType: 'image/png', complete: true, file: 'cover' };
  await platform.control('records', { type: 'Upload', id: 'tmp/cover', set: upload });
});
afterAll(() => platform.close());

const inputs = { title: 'Spring', description: 'Green', thumbnailPath: 'tmp/cover' };
const create = 'mutation ($inputs: CreateCollectionInput) { createCollection(inputs: $inputs) { id } }';
const update = 'mutation ($inputs: UpdateCollectionInput) { updateCollection(inputs: $inputs) { title thumbnail { uri } } }';
const add = 'mutation ($to: ID!, $it: ID!) { addItemToCollection(collectionId: $to, itemId: $it) { id item { id } } }';
const items = '{ edges { node { ... on CollectionItem { id item { id collection { id } } } } } }';

test('a new collection is open to fans from the first moment, and holds each item once', async () => {
  const artist = await platform.signIn('artist');
  const { createCollection: made } = await artist(create, { inputs });
  await artist(add, { to: made.id, it: 's-multi' });
  // Adding the item again returns the entry that is already there, so the fan's list below must
  // have exactly one edge.
  await artist(add, { to: made.id, it: 's-multi' });
  const fan = await platform.signIn('empty');
  const { collection } = await fan(`{ collection(id: "${made.id}") { title collectionItems(firstLabel: true) ${items} } }`);
  const entry = { node: { id: expect.any(String), item: { id: 's-multi', collection: { id: made.id } } } };
  expect(collection).toEqual({ title: 'Spring', collectionItems: { edges: [entry] } });
});

test('copies from before their item joined a collection count there, whoever owns them', async () => {
  const artist = await platform.signIn('artist');
  const { createCollection: made } = await artist(create, { inputs });
  await artist(add, { to: made.id, it: 'i-ticket' });
  await artist(add, { to: made.id, it: 'i-ticket-three' });
  const read = `{ collection(id: "${made.id}") { userCollection { itemOwnedCount totalOwnedCount } } }`;
  const seen = async (name: string) => (await (await platform.signIn(name))(read)).collection.userCollection;
  // The first number counts different items and the second counts copies: rich has both items in 4
  // copies, edge has one copy of one item. No collection was begun for the last user, hence null
  // rather than zeros.
  expect(await seen('rich')).toEqual({ itemOwnedCount: 2, totalOwnedCount: 4 });
  expect(await seen('edge')).toEqual({ itemOwnedCount: 1, totalOwnedCount: 1 });
  expect(await seen('other')).toBeNull();
});

test('an edit keeps the stored picture by its address, and no other address', async () => {
  const artist = await platform.signIn('artist');
  const { collection } = await artist('{ collection(id: "col-plain") { thumbnail { uri } } }');
  const thumbnailPath = collection.thumbnail.uri;
  // Sends back the address that was just read, as a form does when the picture wasn't changed; no
  // upload is involved.
  const { updateCollection } = await artist(update, { inputs: { ...inputs, id: 'col-plain', thumbnailPath } });
  expect(updateCollection).toEqual({ title: 'Spring', thumbnail: { uri: thumbnailPath } });
  // The same address is refused for another collection, because there it is neither the present
  // picture nor an upload.
  await expect(artist(update, { inputs: { ...inputs, id: 'col-done', thumbnailPath } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['thumbnailPath'] }] } },
  });
});

// Each row gives the end of the test's name, the mutation, its variables and the expected error
// code. The royalty of 11 is just above the highest allowed value, 10.
test.each([
  ['adds an item of another collection', add, { to: 'col-plain', it: 's-free' }, 'ITEM_IN_COLLECTION'],
  ['deletes one with NFTs', 'mutation { removeCollection(id: "col-nft") { id } }', {}, 'NFT_COLLECTION'],
  ['asks for a royalty of 11', create, { inputs: { ...inputs, nft: { chains: [{ royalty: 11 }] } } }, 'BAD_USER_INPUT'],
])('an artist who %s is refused', async (_, mutation, variables, errorCode) => {
  const artist = await platform.signIn('artist');
  await expect(artist(mutation, variables)).rejects.toMatchObject({ extensions: { errorCode } });
});

test('a deleted collection sets its items free; nobody else deletes it', async () => {
  const remove = 'mutation { removeCollection(id: "col-hidden") { id } }';
  const [artist, fan] = [await platform.signIn('artist'), await platform.signIn('rich')];
  // The fan is refused for not being an artist, before ownership matters. The artist's call after
  // it then succeeds, and the item must be left with no collection.
  await expect(fan(remove)).rejects.toMatchObject({ extensions: { errorCode: 'FORBIDDEN' } });
  await artist(remove);
  expect(await artist('{ collection(id: "col-hidden") { id } item(id: "s-nine") { collection { id } } }')).toEqual({
    collection: null,
    item: { collection: null },
  });
});

test('an item that the artist never signed for leaves an NFT collection, a signed one stays', async () => {
  const artist = await platform.signIn('artist');
  const remove = 'mutation ($it: ID!) { removeItemFromCollection(collectionId: "col-nft", itemId: $it) { item { id } } }';
  const readItems = async () =>
    (await artist(`{ collection(id: "col-nft") { collectionItems ${items} } }`)).collection.collectionItems;
  // Kept for the end of the test, where the list must be the same again.
  const before = await readItems();
  // This item has its voucher, so it can't be taken out of the NFT collection.
  await expect(artist(remove, { it: 'i-avatar' })).rejects.toMatchObject({ extensions: { errorCode: 'ITEM_REGISTERED' } });

  await artist(add, { to: 'col-nft', it: 'i-audio-gone' });
  // The second round removes an item that is already out and must get the same answer as the
  // first.
  for (const _ of ['taken out', 'out already'])
    expect(await artist(remove, { it: 'i-audio-gone' })).toEqual({ removeItemFromCollection: { item: { id: 'i-audio-gone' } } });

  await artist(add, { to: 'col-nft', it: 'i-audio-gone' });
  // No removal is called this time: once ten minutes have passed on the platform's clock, the
  // unsigned item must be gone from the list by itself.
  await platform.control('clock', { advanceMs: 10 * minute });
  expect(await readItems()).toEqual(before);
});

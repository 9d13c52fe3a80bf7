/*
 * Tests how artists create, edit, publish and delete items, and what fans keep afterwards, through
 * GraphQL on one platform that is started for the file and reset before each test. Where a case
 * needs a special starting state, the test writes it straight into the platform's records instead
 * of reaching it through mutations. The create and update mutations read the same fields back, so
 * their answers can be compared with what was sent.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

/**
 * Records a finished upload without sending a file. The file name is the id without its first four
 * characters, so "tmp/front" is stored as "front", the name that turns up in the item's address
 * later.
 */
const upload = (id: string, contentType: string, ownerId = 'artist-1') =>
  platform.control('records', { type: 'Upload', id, set: { ownerId, contentType, complete: true, file: id.slice(4) } });

const fields = `id title description price issuedNumber isPublished salesStatus thumbnailType
  thumbnail { front { uri } back { uri } } resource { uri } wallpaperResources { wallpaperResource { uri } audioResource { uri } }
  receptionPeriod { endedAt }`;
const create = `mutation ($inputs: CreateItemInput) { createAcceptedItem(inputs: $inputs) { ${fields} } }`;
const update = `mutation ($id: ID!, $inputs: ArtistUpdateItemInput) { artistUpdateItem(id: $id, inputs: $inputs) { ${fields} } }`;
/**
 * Has no price and no deadline; tests add those, so that each can be left out or made wrong by
 * itself.
 */
const goods = { type: 'merch', title: 'Shirt', description: 'Blue', thumbnail: 'tmp/front' };
const lastDay = (endedAt: string) => ({ merch: { receptionPeriod: { endedAt } } });

test('only artists change items, and only their own', async () => {
  const publish = 'mutation { publishItem(id: "s-draft") { isPublished } }';
  const fan = await platform.signIn('rich');
  await expect(fan(publish)).rejects.toMatchObject({ extensions: { errorCode: 'FORBIDDEN' } });
  // Gives the item to another artist, so that it exists but isn't the caller's. The answer is then
  // NOT_FOUND, whereas the fan above got FORBIDDEN for not being an artist.
  await platform.control('records', { type: 'Item', id: 's-draft', set: { artistId: 'artist-2' } });
  const artist = await platform.signIn('artist');
  await expect(artist(publish)).rejects.toMatchObject({ extensions: { errorCode: 'NOT_FOUND' } });
});

test('a new item is private, for sale when it has a price, and its goods can be asked for until midnight in Japan', async () => {
  await upload('tmp/front', 'image/png');
  const artist = await platform.signIn('artist');
  const inputs = { ...goods, price: 300, metadata: lastDay('2030/05/31') };
  const { createAcceptedItem: item } = await artist(create, { inputs });
  expect(item).toMatchObject({ title: 'Shirt', price: 300, isPublished: false, salesStatus: 'active' });
  // The last second of 31 May in Japan, 23:59:59 at UTC+9, is 14:59:59 UTC on the same day.
  expect(new Date(item.receptionPeriod.endedAt).toISOString()).toBe('2030-05-31T14:59:59.000Z');
  expect(item.thumbnail.front.uri).toContain('/storage/uploads/front');
});

// Each row spoils one part of an input that is otherwise right, and names the path where the
// refusal must point.
test.each([
  ["somebody else's picture", { thumbnail: 'tmp/other' }, ['thumbnail']],
  ['a price of 99', { price: 99 }, ['price']],
  ['no deadline', { metadata: null }, ['metadata', 'merch', 'receptionPeriod', 'endedAt']],
])('a new item with %s is refused at its field', async (_, change, path) => {
  await upload('tmp/front', 'image/png');
  await upload('tmp/other', 'image/png', 'user-rich');
  const artist = await platform.signIn('artist');
  // The change is spread last, so it overrides the good values. toMatchObject also compares the
  // length of arrays, so exactly one field may be reported.
  await expect(artist(create, { inputs: { ...goods, metadata: lastDay('2030/05/31'), ...change } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path }] } },
  });
});

test('an update changes what it names: empty keeps a picture, null takes the music and the back away', async () => {
  await upload('tmp/wall', 'image/png');
  const artist = await platform.signIn('artist');
  // The empty thumbnail must leave the front as it was, while null must clear the back and the
  // music. Title and price aren't named at all.
  const { artistUpdateItem: item } = await artist(update, {
    id: 'i-wallpaper',
    inputs: {
      thumbnail: '',
      thumbnailBack: null,
      resource: null,
      wallpaperResources: { wallpaperResourcePath: 'tmp/wall' },
    },
  });
  // The front's address still contains the item's own id, which shows that the seeded picture was
  // kept.
  expect(item.thumbnail).toMatchObject({ front: { uri: expect.stringContaining('i-wallpaper') }, back: null });
  expect(item.wallpaperResources).toMatchObject({
    wallpaperResource: { uri: expect.stringContaining('/storage/uploads/wall') },
    audioResource: null,
  });
  await expect(artist(update, { id: 'c-ticket', inputs: { issuedNumber: 99 } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['issuedNumber'] }] } },
  });
});

// The columns after the name are the stored price, the sales status before, the price sent and the
// status expected. The first row shows that sending a price doesn't by itself restart a sale that
// the artist stopped.
test.each([
  ['with the same price leaves a stopped sale stopped', 300, 'stopped', 300, 'stopped'],
  ['with a first price begins the sale', 0, 'stopped', 300, 'active'],
  ['without a price ends the sale', 300, 'active', 0, 'stopped'],
])('an edit %s', async (_, stored, before, price, salesStatus) => {
  await platform.control('records', { type: 'Item', id: 'i-audio', set: { price: stored, salesStatus: before } });
  const artist = await platform.signIn('artist');
  const { artistUpdateItem: item } = await artist(update, { id: 'i-audio', inputs: { price } });
  expect(item).toMatchObject({ price, salesStatus });
});

test("a deleted item leaves the artist's list, and fans keep their copies", async () => {
  const artist = await platform.signIn('artist');
  await artist('mutation { artistRemoveItem(id: "i-audio") { id } }');
  // The high limit keeps the item from being missed merely because it would be on a later page.
  const { artistItems } = await artist('{ artistItems(pageInput: { limit: 100 }) { edges { node { ... on Item { id } } } } }');
  // The quotes are part of the search, so that a longer id such as "i-audio-gone" doesn't count as
  // a match.
  expect(JSON.stringify(artistItems)).not.toContain('"i-audio"');
  const fan = await platform.signIn('rich');
  // The fan can still read the title through their copy, because deletion only marks the item and
  // unpublishes it.
  const { portfolio } = await fan('{ portfolio(id: "i-audio") { item { title isPublished } } }');
  expect(portfolio.item).toEqual({ title: '真夜中の周波数', isPublished: false });
});

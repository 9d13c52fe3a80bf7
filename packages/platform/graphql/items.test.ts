/*
 * Checks who can claim, use and see items, copies and collections through the API. Most cases send
 * the same query as different viewers, such as an owner and somebody signed out, and compare the
 * answers. The tests share one platform and change its records, so a reset is requested before
 * each.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

test('a code can be claimed by one fan alone', async () => {
  const claim = 'mutation { obtainSerial(itemId: "i-qr", serialId: "qr-a") { id } }';
  // Signed out, the claim must fail without using up the code, which the fans need below.
  await expect(platform.ask(claim)).rejects.toMatchObject({ extensions: { errorCode: 'UNAUTHENTICATED' } });
  const fans = await Promise.all(['rich', 'edge'].map((account) => platform.signIn(account)));
  // Both claims are sent together, and `allSettled` waits for both even though one fails.
  const outcomes = await Promise.allSettled(fans.map((ask) => ask(claim)));
  // Either fan may win, so the outcomes are sorted before they are compared.
  expect(outcomes.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
});

test('a ticket is used once, by its owner, before it expires', async () => {
  const use = (itemId: string) =>
    `mutation { useTicket(inputs: { itemId: "${itemId}", serialId: "s-${itemId}-1" }) { ticketStatus { isUsed } } }`;
  const [rich, edge] = await Promise.all(['rich', 'edge'].map((account) => platform.signIn(account)));
  // Comes before the owner's use, while the ticket is still unused. A stranger learns only that
  // nothing was found, not what state the ticket is in.
  await expect(edge?.(use('i-ticket'))).rejects.toMatchObject({ extensions: { errorCode: 'NOT_FOUND' } });
  await expect(rich?.(use('i-ticket-late'))).rejects.toMatchObject({ extensions: { errorCode: 'TICKET_EXPIRED' } });
  // Not wrapped in an expectation: if the first use fails, its rejection fails the test.
  await rich?.(use('i-ticket'));
  await expect(rich?.(use('i-ticket'))).rejects.toMatchObject({ extensions: { errorCode: 'TICKET_USED' } });
});

test('paid files, unclaimed codes and hidden holdings stay with those they belong to', async () => {
  // The aliases put three separate rules into one request, so the owner can send the very same
  // query at the end.
  const read = `{
    item(id: "i-audio") { resource { uri } }
    code: item(id: "i-qr") { serials { edges { node { id } } } }
    hidden: user(id: "user-other") { organizationPortfolios { edges { node { id } } } }
  }`;
  const { item, code, hidden } = await platform.ask(read);
  expect(item.resource).toBeNull();
  // Only the claimed copy is listed. An unclaimed one would give its code away, as the id is the
  // code.
  expect(code.serials.edges.map(({ node }: { node: { id: string } }) => node.id)).toEqual(['qr-taken']);
  expect(hidden.organizationPortfolios.edges).toEqual([]);
  const rich = await platform.signIn('rich');
  expect((await rich(read)).item.resource.uri).toContain('/storage/');
});

test.each([{ isPublished: false }, { isDeleted: true }])('owners can still read about an item with %o', async (set) => {
  const read = '{ item(id: "i-audio") { title } }';
  const rich = await platform.signIn('rich');
  // Changes the item after the fan has come to own it, as when an artist withdraws something
  // already sold.
  await platform.control('records', { type: 'Item', id: 'i-audio', set });
  expect((await rich(read)).item.title).toBeTruthy();
  expect((await platform.ask(read)).item).toBeNull();
});

test.each([{ isPublished: false }, { isDeleted: true }])(
  'a printed code still opens an item with %o, and no other',
  async (set) => {
    await platform.control('records', { type: 'Item', id: 'i-qr', set });
    // The variable must be called `serialId`, because the item resolver looks it up by that name
    // among the variables of the request.
    const read = 'query ($serialId: ID!) { item(id: "i-qr") { serial(id: $serialId) { id } } }';
    expect(await platform.ask(read, { serialId: 'qr-a' })).toEqual({ item: { serial: { id: 'qr-a' } } });
    // A code that doesn't belong to a copy of this item must leave it hidden.
    for (const serialId of ['qr-z', 'qr-f']) expect(await platform.ask(read, { serialId })).toEqual({ item: null });
  },
);

test('everybody sees the images set in a profile, and only owners get the original', async () => {
  const read = `{
    wall: item(id: "i-wallpaper") { wallpaperResources { wallpaperResource { uri mediumUri smallUri } } }
    figure: item(id: "i-avatar") { avatarResources { avatarResource { uri mediumUri smallUri } } }
  }`;
  const rich = await platform.signIn('rich');
  // The same query as an owner and signed out, so that the two differ only by what the viewer may
  // see.
  const [owned, seen] = [await rich(read), await platform.ask(read)];
  const files = ({ wall, figure }: typeof seen) => [
    wall.wallpaperResources.wallpaperResource,
    figure.avatarResources.avatarResource,
  ];
  files(seen).forEach((picture, index) => {
    // Takes the original out of the owner's answer. The smaller sizes must be equal for both, and
    // the original must be null for the other viewer.
    const { uri, ...smaller } = files(owned)[index];
    expect(picture).toEqual({ uri: null, ...smaller });
    // Guards against the original being passed off as a smaller size.
    expect(Object.values(smaller)).not.toContain(uri);
  });
});

// 86,400,000 milliseconds are one day, so the second collection is still closed while the test
// runs.
test.each([
  ['a hidden collection', { status: 'unpublished' }],
  ['one that opens tomorrow', { openedAt: Date.now() + 86_400_000 }],
])('%s shows to its artist alone', async (_, change) => {
  await platform.control('records', { type: 'Collection', id: 'col-plain', set: change });
  const read =
    '{ collection(id: "col-plain") { id } ownedUserCollections { edges { node { ... on UserCollection { collection { id } } } } } }';
  const fan = await platform.signIn('rich');
  const seen = await fan(read);
  expect(seen.collection).toBeNull();
  // Searches the whole answer as text, so the id may not turn up among the owned collections
  // either.
  expect(JSON.stringify(seen)).not.toContain('col-plain');
  const artist = await platform.signIn('artist');
  expect((await artist(read)).collection).toEqual({ id: 'col-plain' });
});

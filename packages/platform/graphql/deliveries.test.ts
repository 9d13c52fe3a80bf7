/*
 * Checks who may apply for the delivery of goods, until when, and who sees the goods and
 * addresses. All tests share one platform, reset before each, and act as different accounts
 * through the GraphQL API. Owners, deadlines and the clock are set through `platform.control`,
 * which lets a test stand right at a deadline.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

type Ask = Awaited<ReturnType<typeof platform.signIn>>;

/**
 * A JSON array of strings is also a valid GraphQL list, so it can go straight into the query.
 */
const apply = (...ids: string[]) => `mutation { applyMerchItemDelivery(ids: ${JSON.stringify(ids)}) { id status } }`;

async function listIds(ask: Ask, status: string) {
  const { deliveryItems } = await ask(`{ deliveryItems(statusFilter: [${status}]) { edges { node { id } } } }`);
  return deliveryItems.edges.map(({ node }: { node: { id: string } }) => node.id);
}

const minute = 60_000;

// Each row holds a description, the account, the id of the copy and the expected error code;
// undefined means that applying succeeds.
test.each([
  ['an open one', 'other', 'd-open', undefined],
  ['one without a deadline', 'rich', 'd-free', undefined],
  ['one past its deadline', 'other', 'd-closed', 'DELIVERY_CLOSED'],
  ['one that was applied for before', 'other', 'd-arranging', 'DELIVERY_ALREADY_APPLIED'],
  ["somebody else's", 'rich', 'd-open', 'NOT_FOUND'],
  ['a copy of no merchandise', 'rich', 's-i-image-1', 'NOT_FOUND'],
  ['without an address', 'edge', 'd-edge', 'NO_DELIVERY_ADDRESS'],
])('applying for %s', async (_, account, id, errorCode) => {
  const ask = await platform.signIn(account);
  if (errorCode) await expect(ask(apply(id))).rejects.toMatchObject({ extensions: { errorCode } });
  else expect(await ask(apply(id))).toEqual({ applyMerchItemDelivery: [{ id, status: 'arranging' }] });
});

test("the deadline's own minute still counts", async () => {
  // Rounds down to a full minute, then adds thirty: at 12:00:45 the deadline is 12:30:00.
  const endedAt = Math.floor(Date.now() / minute) * minute + 30 * minute;
  await platform.control('records', { type: 'Item', id: 'm-towel', set: { receptionPeriod: { startedAt: 0, endedAt } } });
  const other = await platform.signIn('other');
  // One minute later is too late. The refusal leaves the copy unapplied, so it can be used again
  // below.
  await platform.control('clock', { now: endedAt + minute });
  await expect(other(apply('d-open'))).rejects.toMatchObject({ extensions: { errorCode: 'DELIVERY_CLOSED' } });
  // Half a minute after the deadline the clock still shows the deadline's minute, so this must go
  // through.
  await platform.control('clock', { now: endedAt + minute / 2 });
  await other(apply('d-open'));
});

test('goods go to the owner of their copy until their delivery is applied for', async () => {
  const [other, rich] = await Promise.all(['other', 'rich'].map((account) => platform.signIn(account)));
  if (!other || !rich) throw new Error();
  const setOwner = (ownerId: string) => platform.control('records', { type: 'ItemSerial', id: 'd-open', set: { ownerId } });
  expect(await listIds(other, 'unapplied')).toContain('d-open');
  await setOwner('user-rich');
  expect(await listIds(other, 'unapplied')).not.toContain('d-open');
  // From here on the delivery belongs to the one who applied; handing the copy back doesn't move
  // it.
  await rich(apply('d-open'));
  await setOwner('user-other');
  expect(await listIds(other, 'unapplied')).not.toContain('d-open');
  expect(await listIds(rich, 'arranging')).toEqual(['d-open']);
});

test('goods bought in the store are listed as not applied for', async () => {
  const rich = await platform.signIn('rich');
  await rich('mutation { purchaseItemByPoint(itemId: "s-merch", purchaseNumber: 2, prepaidPoint: 300) { id } }');
  // Two were bought, and one unapplied copy was there before.
  expect(await listIds(rich, 'unapplied')).toHaveLength(3);
});

test('a wrong address is refused at its fields, and nobody else sees a right one', async () => {
  const edge = await platform.signIn('edge');
  const save = (
    line1: string,
  ) => `mutation { updateUserDeliveryInfo(inputs: { fullName: "はると", phoneNumber: "09000000000", address: {
    postalCode: "1234567", prefecture: "東京都", city: "星見市", line1: "${line1}", line2: "" } }) { phoneNumber address { line1 } } }`;
  // The first line is a full-width space, which counts as blank. The path in the error is split at
  // the dot of `address.line1`.
  await expect(edge(save('　'))).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['address', 'line1'], type: 'string.empty' }] } },
  });
  expect(await edge(save('1-2'))).toEqual({ updateUserDeliveryInfo: { phoneNumber: '09000000000', address: { line1: '1-2' } } });
  const seen = '{ user(id: "user-edge") { fullName phoneNumber address { line1 } } }';
  expect(await platform.ask(seen)).toEqual({ user: { fullName: null, phoneNumber: null, address: null } });
});

/*
 * Follows an artist's money from sales over the transfer to the bank account and the yearly file,
 * and checks what artists may store as bank details and links. The tests act through GraphQL,
 * while test control moves the clock or changes records to reach the special cases. The amounts
 * build on the demo artist's starting balance of 51,200, so a change to the demo world's revenue
 * changes most of the numbers here.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { day } from '../world/clock.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
// Tests move the clock and change records, so each has to begin with a fresh world.
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const payout = 'mutation { openPayout { status } }';
const newest =
  '{ transactions(pageInput: { limit: 1 }) { edges { node { ... on Transaction { type balance balanceInPayout } } } } }';
/**
 * Each transaction carries the balance after it, so the newest one is enough to know the current
 * state.
 */
const balances = async (ask: Awaited<ReturnType<typeof platform.signIn>>) => (await ask(newest)).transactions.edges[0].node;

test('a transfer takes what is old enough, less the fee, and is paid after a week', async () => {
  const artist = await platform.signIn('artist');
  expect(await balances(artist)).toMatchObject({ balance: 51_200, balanceInPayout: 0 });
  expect((await artist(payout)).openPayout).toEqual({ status: 'open' });
  // Of 51,200, the 3,000 that are too young stay behind. The other 48,200 less the fee of 500 make
  // 47,700.
  expect(await balances(artist)).toMatchObject({ balance: 3000, balanceInPayout: 47_700 });
  // A second transfer is refused as long as the first is open.
  await expect(artist(payout)).rejects.toMatchObject({ extensions: { errorCode: 'PAYOUT_OPEN' } });

  await platform.control('clock', { advanceMs: 7 * day });
  // The payout becomes the newest transaction; it clears the amount in transfer and leaves the
  // balance as it was.
  expect(await balances(artist)).toEqual({ type: 'payout', balance: 3000, balanceInPayout: 0 });
  // What was too young is ready by now.
  await artist(payout);
  // The remaining 3,000 less the fee of 500.
  expect(await balances(artist)).toMatchObject({ balance: 0, balanceInPayout: 2500 });
});

// Each row spoils one condition for an artist who could otherwise get the transfer, so the error
// code shows which check refused. The unchanged balance shows that nothing was booked.
test.each([
  ['no bank account', { bank: null }, 'NOT_REGISTERED'],
  ['no business information', { business: null }, 'NOT_REGISTERED'],
  ['bills in place of transfers', { paymentType: 'billing' }, 'FORBIDDEN'],
  ['a review that is still going on', { status: 'reviewing' }, 'FORBIDDEN'],
])('an artist with %s gets no transfer', async (_, set, errorCode) => {
  await platform.control('records', { type: 'Artist', id: 'artist-1', set });
  const artist = await platform.signIn('artist');
  await expect(artist(payout)).rejects.toMatchObject({ extensions: { errorCode } });
  expect(await balances(artist)).toMatchObject({ balance: 51_200 });
});

test('no transfer when the fee would eat it', async () => {
  const id = '000000065';
  // Lowers the balance to 3,500. With the 3,000 that are too young, 500 are left to transfer, just
  // the fee, and so nothing would arrive.
  await platform.control('records', { type: 'Transaction', id, set: { balance: 3500 } });
  const artist = await platform.signIn('artist');
  await expect(artist(payout)).rejects.toMatchObject({ extensions: { errorCode: 'NOTHING_TO_TRANSFER' } });
});

test('what fans pay reaches the artist’s account, and the report tells from what', async () => {
  const report = '{ salesReport { totalSales store { totalSales } subscription { totalSales } tip { totalSales } } }';
  const artist = await platform.signIn('artist');
  const { salesReport: before } = await artist(report);
  const fan = await platform.signIn('edge');
  await fan('mutation { startSubscription(artistId: "artist-1", planId: "plan-light") { id } }');
  const { salesReport: after } = await artist(report);
  // The plan costs 500, which must show up under subscriptions, in the total and in the balance:
  // 51,200 + 500 = 51,700.
  expect(after.subscription.totalSales).toBe(before.subscription.totalSales + 500);
  expect(after.totalSales).toBe(after.store.totalSales + after.subscription.totalSales + after.tip.totalSales);
  expect(await balances(artist)).toMatchObject({ balance: 51_700 });
});

test('a year’s file opens in spreadsheets, for five minutes; a year without revenue has none', async () => {
  const artist = await platform.signIn('artist');
  const read = async (year: number) =>
    (await artist(`{ exportRevenueTransactions(year: ${year}) { csvUrl } }`)).exportRevenueTransactions.csvUrl;
  // The year of ten days ago, which in early January is still the previous one.
  const year = new Date(Date.now() - 10 * day).getUTCFullYear();
  const address = await read(year);
  const bytes = new Uint8Array(await (await fetch(address)).arrayBuffer());
  // The UTF-8 byte order mark, by which spreadsheet programs recognise the encoding. TextDecoder
  // drops it, so the pattern below can start at the first column name.
  expect([...bytes.slice(0, 3)]).toEqual([0xef, 0xbb, 0xbf]);
  expect(new TextDecoder().decode(bytes)).toMatch(/^日時,内容,金額,残高\r\n/);
  expect(await read(new Date().getUTCFullYear() - 2)).toBeNull();

  // Moves the platform's clock far beyond the five minutes, so the test needn't wait.
  await platform.control('clock', { advanceMs: day });
  expect((await fetch(address)).status).toBe(404);
});

test('only the end of an account number is kept', async () => {
  const artist = await platform.signIn('artist');
  const update = `mutation ($inputs: BankInput) { updateBank(inputs: $inputs) { bank { bankName last4 routingNumber } } }`;
  const inputs = { bankCode: '0005', branchCode: '001', accountNumber: '7654321', accountHolderName: 'ホシノ' };
  const { updateBank } = await artist(update, { inputs });
  // The last four digits of 7654321 are 4321, and the routing number joins bank code and branch
  // code: 0005 and 001.
  expect(updateBank.bank).toEqual({ bankName: '三菱UFJ銀行', last4: '4321', routingNumber: '0005001' });
  // The log of operations records variables, so the full number could also slip out there.
  const logged = await (await fetch(`${platform.url}/__platform/operations`)).text();
  expect(logged).not.toContain('7654321');
  await expect(artist(update, { inputs: { ...inputs, branchCode: '999' } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['branchCode'] }] } },
  });
});

test('links of an artist must not run anything; one from before may stay', async () => {
  const artist = await platform.signIn('artist');
  const update = `mutation ($inputs: [UpdateArtistTextLinkInput]!) { updateArtistTextLink(inputs: $inputs) { textLink { uri } } }`;
  const old = { content: '古いブログ', uri: "javascript:alert('blog')" };
  const mail = { content: 'Mail', uri: 'mailto:a@example.com' };
  expect((await artist(update, { inputs: [old, mail] })).updateArtistTextLink.textLink).toHaveLength(2);
  // The first link is the stored one, unchanged, and passes. The second has the same URI under new
  // content and counts as a new link, so the error points at index 1.
  await expect(artist(update, { inputs: [old, { ...old, content: 'New' }] })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['textLink', '1', 'uri'] }] } },
  });
});

/*
 * Runs a real platform and asks it over GraphQL as different accounts, to check who sees members
 * and which plan changes are refused. One platform serves the whole file, and the reset before
 * each test undoes the records that an earlier test changed through `control`. `signIn` gives a
 * function that sends a query as that account and yields its data, or rejects with the refusal.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const member = '{ user { email birthday gender fullName phoneNumber address { city } } isFollower }';
const nobodys = { email: null, birthday: null, gender: null, fullName: null, phoneNumber: null, address: null };

test('members are known to their artist alone, and only while they are members', async () => {
  // The artist and a fan send this same query, so a difference in the answers comes from who is
  // asking.
  const ask = `{ artist(id: "artist-1") { patron(userId: "member-1") ${member} subscription { plans { patronCount patrons { edges { node { id } } } } } } }`;
  const person = '{ user(id: "member-1") { email birthday gender fullName phoneNumber address { city } } }';
  const artist = await platform.signIn('artist');
  const { patron, subscription } = (await artist(ask)).artist;
  expect(patron).toMatchObject({ isFollower: true, user: { email: 'member-1@example.com', phoneNumber: null } });
  expect(patron.user.address.city).toBe('星見市ひかり町');
  expect(subscription.plans.map(({ patronCount }: { patronCount: number }) => patronCount)).toEqual([46, 8, 0]);

  const fan = await platform.signIn('rich');
  const seen = (await fan(ask)).artist;
  expect(seen.patron).toBeNull();
  // For a stranger the plan stays in the list, but its count is null. A 0 would wrongly say that
  // nobody has joined.
  expect(seen.subscription.plans[0]).toEqual({ patronCount: null, patrons: null });
  expect((await fan(person)).user).toEqual(nobodys);

  // An `expiredAt` of 1 lies far in the past, so the membership is over and the artist loses sight
  // of the person again.
  await platform.control('records', { type: 'Patron', id: 'member-1:artist-1', set: { cancelAtPeriodEnd: true, expiredAt: 1 } });
  expect((await artist(ask)).artist.patron).toBeNull();
  expect((await artist(person)).user).toEqual(nobodys);
});

/**
 * `title` is pasted in as GraphQL source, so the quotes belong to the argument: '" "' sends a
 * single blank.
 */
const open = (amount: number, title = '"New"') =>
  `mutation { artistRegisterSubscription(amount: ${amount}, content: "Songs", title: ${title}) { subscription { amount plans { planId title amount } } } }`;

// `toMatchObject` also compares the length of `details`, so every case must break exactly one
// rule. That is why the blank title comes with 300, a fee that passes.
test.each([
  ['a fee that isn’t offered', open(481), 'amount'],
  ['the fee of a running plan', open(500), 'amount'],
  ['a title of blanks', open(300, '" "'), 'title'],
  [
    'another fee for a plan that exists',
    'mutation { updateSubscription(artistId: "artist-1", inputs: { amount: 300 }) { id } }',
    'amount',
  ],
])('refuses %s, and says at which field', async (_, mutation, field) => {
  const artist = await platform.signIn('artist');
  await expect(artist(mutation)).rejects.toMatchObject({
    extensions: { exception: { details: [expect.objectContaining({ path: [field] })] } },
  });
});

test('a new plan stands behind the others; the fee of a stopped one is free again', async () => {
  await platform.control('records', { type: 'MembershipSubscriptionPlan', id: 'plan-standard', set: { status: 'stopped' } });
  const artist = await platform.signIn('artist');
  const { subscription } = (await artist(open(1000))).artistRegisterSubscription;
  // An empty object matches any plan, so this pins the number and the place: the three plans, with
  // the stopped one among them, then the new one. The membership's own amount remains 500.
  expect(subscription).toMatchObject({ amount: 500, plans: [{}, {}, {}, { title: 'New', amount: 1000 }] });
});

test('only artists open a membership, and see no plan of another', async () => {
  const fan = await platform.signIn('rich');
  await expect(fan(open(300))).rejects.toMatchObject({ extensions: { errorCode: 'FORBIDDEN' } });
  const artist = await platform.signIn('artist');
  // Another artist's plan comes back as null, not as an error.
  expect(await artist('{ artistSubscriptionPlan(planId: "plan-minamo") { title } }')).toEqual({ artistSubscriptionPlan: null });
});

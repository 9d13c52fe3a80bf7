/*
 * Checks memberships over their whole life: joining, changing plan, renewing, stopping, failing
 * cards, and sales by a phone's store. Requests go through GraphQL or the store's own address,
 * while the plan in force and the card charges are read straight from the world's modules. Periods
 * end by moving the platform's clock. The data is reset before each test, and the accounts rich
 * and other then start as members of artist-1, rich by card and other through a store.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { day } from '../world/clock.ts';
import { memberPlan } from '../world/memberships.ts';
import { cardCharges } from '../world/points.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

type Ask = Awaited<ReturnType<typeof platform.signIn>>;

const state =
  '{ id cancelAtPeriodEnd downgradeAtNextPeriod type iapSubscription { store } subscription { planId downgradePlanId } }';
/**
 * Asks for both views of a membership, because they can differ: the list may keep a record whose
 * membership no longer counts, while patron is null for it.
 */
const own = `{ user { organizationPatrons ${state} } artist(id: "artist-1") { patron ${state} } }`;

/**
 * Leaves the planId argument out altogether when there is none, as stopSubscription needs.
 */
const act = (ask: Ask, name: string, planId?: string) =>
  ask(`mutation { ${name}(artistId: "artist-1"${planId ? `, planId: "${planId}"` : ''}) { id } }`);
const join = (ask: Ask, planId: string) => act(ask, 'startSubscription', planId);
/**
 * Lists the amounts in the order of the charges. The starting data holds none for the accounts
 * tested, so whatever appears was charged during the test.
 */
const paid = (userId: string) => cardCharges.where((charge) => charge.userId === userId).map(({ amount }) => amount);
const planOf = (account: string) => memberPlan(`user-${account}`, 'artist-1')?.id;
/**
 * Plays the part of the phone's store with a plain POST instead of GraphQL, so refusals show as an
 * HTTP status and not as a thrown error.
 */
const sell = (userId: string, productId: string) =>
  fetch(`${platform.url}/store-service/`, { method: 'POST', body: JSON.stringify({ userId, productId }) });

test.each([
  ['a second membership of one artist', 'rich', 'startSubscription', 'plan-light', 'ALREADY_MEMBER'],
  ['a card that is missing', 'empty', 'startSubscription', 'plan-light', 'CARD_DECLINED'],
  ['the plan of another artist', 'edge', 'startSubscription', 'plan-minamo', 'NOT_FOUND'],
  ['an upgrade to a cheaper plan', 'rich', 'upgradeSubscriptionPlan', 'plan-light', 'PLAN_CLOSED'],
  ['an upgrade to the same plan', 'rich', 'upgradeSubscriptionPlan', 'plan-standard', 'PLAN_CLOSED'],
  ['a downgrade to a dearer plan', 'rich', 'downgradeSubscriptionPlan', 'plan-premium', 'PLAN_CLOSED'],
  ['changes by somebody who is no member', 'edge', 'upgradeSubscriptionPlan', 'plan-premium', 'NOT_FOUND'],
  ['changes to what a phone store has sold', 'other', 'stopSubscription', undefined, 'FORBIDDEN'],
])('refuses %s and charges nothing', async (_, account, name, planId, errorCode) => {
  const ask = await platform.signIn(account);
  // Comparing the complete answer before and after shows that a refused request changed no part of
  // the membership, not just that it failed.
  const before = await ask(own);
  await expect(act(ask, name, planId)).rejects.toMatchObject({ extensions: { errorCode } });
  expect(await ask(own)).toEqual(before);
  expect(paid(`user-${account}`)).toEqual([]);
});

test('a plan that takes no new members keeps those it has', async () => {
  await platform.control('records', { type: 'MembershipSubscriptionPlan', id: 'plan-standard', set: { status: 'stopped' } });
  const edge = await platform.signIn('edge');
  await expect(join(edge, 'plan-standard')).rejects.toMatchObject({ extensions: { errorCode: 'PLAN_CLOSED' } });
  // 40 days reach past the end of the current period, so the member has renewed on a plan that is
  // closed to others.
  await platform.control('clock', { advanceMs: 40 * day });
  expect(planOf('rich')).toBe('plan-standard');
});

test('an upgrade takes what its preview has told, however long the fan thinks', async () => {
  const ask = await platform.signIn('edge');
  await join(ask, 'plan-light');
  await platform.control('clock', { advanceMs: 10 * day });
  const preview = '{ previewSubscriptionUpdate(planId: "plan-premium", artistId: "artist-1") { diffAmount } }';
  const { diffAmount } = (await ask(preview)).previewSubscriptionUpdate;
  // The later test charges 5000 for the premium plan and 500 for the light one, a difference of
  // 4500. Shared out over the days left, 20 of 30 give 3000 and 18 of 28 about 2893, so the bounds
  // hold for months of any length.
  expect(diffAmount).toBeGreaterThan(2800);
  expect(diffAmount).toBeLessThan(3100);
  // One more day would lower a newly worked out amount, so the charge below matches only if the
  // previewed amount was kept.
  await platform.control('clock', { advanceMs: day });
  await act(ask, 'upgradeSubscriptionPlan', 'plan-premium');
  expect(paid('user-edge')).toEqual([500, diffAmount]);
  expect(planOf('edge')).toBe('plan-premium');
});

test('at the end of its period a membership changes plan, renews, and ends when it was stopped', async () => {
  const ask = await platform.signIn('edge');
  await join(ask, 'plan-premium');
  await act(ask, 'downgradeSubscriptionPlan', 'plan-light');
  expect(planOf('edge')).toBe('plan-premium');
  // 32 days are longer than any month, so exactly one period has ended, and the planned downgrade
  // takes effect with that renewal.
  await platform.control('clock', { advanceMs: 32 * day });
  expect(planOf('edge')).toBe('plan-light');
  // 63 days in all contain a second renewal but not a third, which is why the charges are one of
  // 5000 and two of 500.
  await platform.control('clock', { advanceMs: 31 * day });
  expect(planOf('edge')).toBe('plan-light');
  expect(paid('user-edge')).toEqual([5000, 500, 500]);

  await act(ask, 'stopSubscription');
  // Stopping takes effect at the end of the period that has been paid for, not at once.
  expect(planOf('edge')).toBe('plan-light');
  await platform.control('clock', { advanceMs: 31 * day });
  expect(planOf('edge')).toBeUndefined();
  // After a stop the record is gone from the list too, unlike after a failed card, where it stays.
  expect(await ask(own)).toEqual({ user: { organizationPatrons: [] }, artist: { patron: null } });
  expect(paid('user-edge')).toHaveLength(3);
});

test('stopping also drops a planned downgrade', async () => {
  const ask = await platform.signIn('rich');
  await act(ask, 'downgradeSubscriptionPlan', 'plan-light');
  await act(ask, 'stopSubscription');
  expect((await ask(own)).artist.patron).toMatchObject({
    cancelAtPeriodEnd: true,
    downgradeAtNextPeriod: false,
    subscription: { planId: 'plan-standard', downgradePlanId: null },
  });
});

test('whose card fails is no member any more, keeps the record, and may join again', async () => {
  // The card is kept under its user's id. It must be declined before the clock moves, so that the
  // renewal meets it.
  await platform.control('records', { type: 'CreditCard', id: 'user-rich', set: { isDeclined: true } });
  await platform.control('clock', { advanceMs: 40 * day });
  const ask = await platform.signIn('rich');
  const { user, artist } = await ask(own);
  expect(user.organizationPatrons).toHaveLength(1);
  expect(artist.patron).toBeNull();
  expect(planOf('rich')).toBeUndefined();
  // Sold by a phone's store, which charges no card of ours.
  expect(planOf('other')).toBe('plan-light');

  await platform.control('records', { type: 'CreditCard', id: 'user-rich', set: { isDeclined: false } });
  // A card that works again does not revive the membership; the fan has to join anew.
  expect(planOf('rich')).toBeUndefined();
  await join(ask, 'plan-light');
  // Still one: joining again takes the place of the lapsed record instead of adding a second.
  expect((await ask(own)).user.organizationPatrons).toHaveLength(1);
  expect(planOf('rich')).toBe('plan-light');
});

test('a phone records what its store has sold, with the lock that one attempt holds', async () => {
  const ask = await platform.signIn('empty');
  const lock = async (uuid: string) =>
    (await ask(`mutation { tryPaymentLock(uuid: "${uuid}") { success } }`)).tryPaymentLock.success;
  const record = (uuid: string) =>
    ask(`mutation { createIapSubscription(productId: "ios.membership.light", uuid: "${uuid}", app: "demo") ${state} }`);

  // A cancelled purchase never releases its lock.
  expect(await lock('cancelled')).toBe(true);
  // After 15 seconds the abandoned lock no longer counts, so another attempt can take it.
  await platform.control('clock', { advanceMs: 15_000 });
  expect(await lock('one')).toBe(true);
  expect(await lock('two')).toBe(false);
  // The holder may ask again and succeeds, while a different uuid is refused.
  expect(await lock('one')).toBe(true);
  // Nothing has been sold yet, so there is nothing to record. The failure leaves the lock with
  // "one", as the refusal of "two" below shows.
  await expect(record('one')).rejects.toMatchObject({ extensions: { errorCode: 'NOT_FOUND' } });
  expect((await sell('user-empty', 'ios.membership.light')).status).toBe(200);
  // The store does not sell the same membership to one user twice.
  expect((await sell('user-empty', 'ios.membership.light')).status).toBe(409);
  await expect(record('two')).rejects.toMatchObject({ extensions: { errorCode: 'FORBIDDEN' } });
  expect((await record('one')).createIapSubscription).toMatchObject({
    type: 'iap',
    iapSubscription: { store: 'app_store' },
    subscription: { planId: 'plan-light' },
  });
  // No time has passed since the recording, so it is the success that released the lock and not
  // its expiry.
  expect(await lock('two')).toBe(true);
});

test('an artist who leaves takes no more members, and no further fee by card', async () => {
  const [edge, artist] = [await platform.signIn('edge'), await platform.signIn('artist')];
  await artist('mutation { deactivateUser(inputs: { reasonNumber: 1 }) { id } }');
  await expect(join(edge, 'plan-light')).rejects.toMatchObject({ extensions: { errorCode: 'PLAN_CLOSED' } });
  expect((await sell('user-edge', 'ios.membership.light')).status).toBe(404);
  // Members keep their plan for the rest of the period; it ends at the time of renewal, without a
  // charge.
  expect(planOf('rich')).toBe('plan-standard');
  await platform.control('clock', { advanceMs: 40 * day });
  expect(planOf('rich')).toBeUndefined();
  expect(paid('user-rich')).toEqual([]);
  // Sold by a phone's store, which goes on.
  expect(planOf('other')).toBe('plan-light');
});

test('a fan sees nobody else’s memberships', async () => {
  const ask = await platform.signIn('edge');
  // The list is null, not empty, so the answer does not read as if that user had no memberships.
  expect(await ask('{ user(id: "user-rich") { organizationPatrons { id } } }')).toEqual({ user: { organizationPatrons: null } });
});

import { now } from './clock.ts';
import { onAccountDeleted } from './people.ts';
import { chargeCard } from './points.ts';
import { earn } from './revenue.ts';
import { type Row, table } from './store.ts';

type PhoneStore = 'app_store' | 'play_store';

/** What an artist offers to members, for a fee in yen a month. */
export interface Plan extends Row {
  artistId: string;
  title: string;
  content: string;
  amount: number;
  /** Only an active one takes new members. */
  status: 'active' | 'closed' | 'inactive' | 'stopped';
  /** What the phones' stores sell; missing where one doesn't. */
  appstore?: { productId: string };
  playstore?: { productId: string };
}

/** A fan's membership of an artist. Its id is "FAN:ARTIST", so there is only one. */
export interface Patron extends Row {
  userId: string;
  artistId: string;
  planId: string;
  /** The plan that follows at the period's end. */
  downgradePlanId: string | null;
  cancelAtPeriodEnd: boolean;
  /** Where it was bought; null: by card. */
  store: PhoneStore | null;
  createdAt: number;
  periodStart: number;
  expiredAt: number;
  /** The card couldn't be charged for a further period. */
  isUnpaid?: boolean;
  /** The upgrade prices that the fan was shown, by plan. */
  offers?: Record<string, number>;
}

/** A membership sold by a phone's store that hasn't begun yet. Its id is "FAN:PRODUCT". */
interface StoreSale extends Row {
  userId: string;
}

export const plans = table<Plan>('MembershipSubscriptionPlan');
// Not exported: a membership has to be brought up to date before it is read.
const patrons = table<Patron>('Patron');
const storeSales = table<StoreSale>('StoreSale');

/** The same day of a later month, or that month's last one. */
export function monthsAfter(time: number, months: number) {
  const date = new Date(time);
  const dayOfMonth = date.getUTCDate();
  date.setUTCMonth(date.getUTCMonth() + months);
  if (date.getUTCDate() !== dayOfMonth) date.setUTCDate(0);
  return date.getTime();
}

/** Renews a membership at the end of each period, changes its plan, or ends it. */
function settle(patron: Patron): Patron | undefined {
  if (patron.expiredAt > now()) return patron;
  if (patron.cancelAtPeriodEnd) {
    patrons.delete(patron.id);
    return undefined;
  }
  if (patron.isUnpaid) return patron;
  const planId = patron.downgradePlanId ?? patron.planId;
  const fee = plans.get(planId)?.amount ?? 0;
  // A phone's store charges the fee itself.
  if (!patron.store && !chargeCard(patron.userId, fee)) return patrons.patch(patron.id, { isUnpaid: true });
  earn(patron.artistId, 'subscription', fee);
  return settle(
    patrons.patch(patron.id, {
      planId,
      downgradePlanId: null,
      periodStart: patron.expiredAt,
      expiredAt: monthsAfter(patron.expiredAt, 1),
      offers: {},
    }),
  );
}

/** Renews all memberships that are due, also those that no request reads, so that the artists get their fees. */
export function settleMemberships() {
  for (const patron of patrons.all()) settle(patron);
}

/** A fan's memberships, newest first. One whose renewal couldn't be charged stays among them. */
export const patronsOf = (userId: string): Patron[] =>
  patrons
    .where((each) => each.userId === userId)
    .flatMap((each) => settle(each) ?? [])
    .sort((one, other) => other.createdAt - one.createdAt);

/** The current members of an artist. */
export const membersOf = (artistId: string): Patron[] =>
  patrons
    .where((each) => each.artistId === artistId)
    .flatMap((each) => settle(each) ?? [])
    .filter(({ expiredAt }) => expiredAt > now());

export function findPatron(userId: string | undefined, artistId: string): Patron | undefined {
  const patron = patrons.get(`${userId}:${artistId}`);
  return patron && settle(patron);
}

/** A fan's membership as long as it is paid for. */
export function runningPatron(userId: string | undefined, artistId: string): Patron | undefined {
  const patron = findPatron(userId, artistId);
  return patron && patron.expiredAt > now() ? patron : undefined;
}

/**
 * The plan on which a fan is a member of an artist now, undefined for all others (a guest has no id).
 * All checks for members-only content use it.
 */
export const memberPlan = (userId: string | undefined, artistId: string): Plan | undefined =>
  plans.get(runningPatron(userId, artistId)?.planId);

/** Starts a membership. The caller makes sure that the fee is paid, and that the fan has no membership of this artist. */
export function startMembership(userId: string, { id: planId, artistId }: Plan, store: PhoneStore | null = null): Patron {
  const createdAt = now();
  return patrons.put({
    id: `${userId}:${artistId}`,
    userId,
    artistId,
    planId,
    downgradePlanId: null,
    cancelAtPeriodEnd: false,
    store,
    createdAt,
    periodStart: createdAt,
    expiredAt: monthsAfter(createdAt, 1),
  });
}

export const changePatron = (id: string, changes: Partial<Patron>) => patrons.patch(id, changes);

/** What a dearer plan costs for the rest of the period, in whole yen. */
export function priceUpgrade({ planId, periodStart, expiredAt }: Patron, { amount }: Plan) {
  const rest = (expiredAt - now()) / (expiredAt - periodStart);
  return Math.floor((amount - (plans.get(planId)?.amount ?? 0)) * rest);
}

/** The plan that a phone's store sells under this id. */
export const planOfProduct = (productId: string) =>
  plans.find(({ appstore, playstore }) => [appstore?.productId, playstore?.productId].includes(productId));

/** Records that a phone's store has sold a plan; false for a product that is no plan, or that the fan has already. */
export function recordStoreSale(userId: string, productId: string) {
  const plan = planOfProduct(productId);
  if (!plan || memberPlan(userId, plan.artistId) || storeSales.get(`${userId}:${productId}`)) return false;
  storeSales.put({ id: `${userId}:${productId}`, userId });
  return true;
}

/** Starts the membership that a phone's store has sold, if it hasn't been yet, and returns it; undefined if none was bought. */
export function takeSoldMembership(userId: string, productId: string): Patron | undefined {
  const plan = planOfProduct(productId);
  if (!plan) return undefined;
  const store = plan.appstore?.productId === productId ? 'app_store' : 'play_store';
  const running = runningPatron(userId, plan.artistId);
  if (running) return running.store === store && running.planId === plan.id ? running : undefined;
  const sale = storeSales.get(`${userId}:${productId}`);
  if (!sale) return undefined;
  storeSales.delete(sale.id);
  earn(plan.artistId, 'subscription', plan.amount);
  return startMembership(userId, plan, store);
}

onAccountDeleted((userId) => {
  // Without a product on phones, whose stores would go on selling it.
  for (const { id } of plans.where(({ artistId }) => artistId === userId))
    plans.patch(id, { status: 'closed', appstore: undefined, playstore: undefined });
  // What a phone's store has sold only its buyer can end.
  for (const { id } of patrons.where(({ artistId, store }) => artistId === userId && !store))
    patrons.patch(id, { cancelAtPeriodEnd: true });
  for (const own of [patrons, storeSales]) for (const { id } of own.all()) if (id.startsWith(`${userId}:`)) own.delete(id);
});

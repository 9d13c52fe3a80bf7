/*
 * Serves the paid memberships that fans hold with artists: reading them, starting, upgrading,
 * downgrading and ending them, and taking over one that a phone's store has sold. The mutations
 * take the fan from the context, pass the plan or the running membership through the small require
 * and find helpers, and write only when none of them has refused. Where a card is charged, the
 * earning is booked after the charge and the membership is written last. Purchases in a phone's
 * store run in two calls that share the lock table: tryPaymentLock must have succeeded with a uuid
 * before createIapSubscription accepts that same uuid.
 */
import { now } from '../world/clock.ts';
import { isFollowing } from '../world/follows.ts';
import {
  changePatron,
  findPatron,
  memberPlan,
  membersOf,
  type Patron,
  type Plan,
  patronsOf,
  plans,
  priceUpgrade,
  runningPatron,
  startMembership,
  takeSoldMembership,
} from '../world/memberships.ts';
import { type Artist, artists, onAccountDeleted, type User, users } from '../world/people.ts';
import { chargeCard } from '../world/points.ts';
import { earn } from '../world/revenue.ts';
import { type Row, table } from '../world/store.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { cardDeclined } from './points.ts';
import { notAllowed, notFound, Refusal } from './refusal.ts';

/** A lock per fan, so that only one payment at a time runs in a phone's store. */
interface PaymentLock extends Row {
  /**
   * Names the attempt that holds the lock. The same attempt may take its lock again, another one
   * has to wait.
   */
  uuid: string;
  /**
   * The lock holds while this is later than now() and is free from that very moment on, so a lock
   * taken at 5,000 still holds at 14,999 and no longer at 15,000.
   */
  endsAt: number;
}

/** An attempt that was broken off never releases its lock; this is how long the next one has to wait. */
const lockTime = 10_000;

/**
 * The row's id is the fan's user id, so a fan has at most one lock and a new one replaces the old.
 */
const paymentLocks = table<PaymentLock>('PaymentLock');
onAccountDeleted((userId) => paymentLocks.delete(userId));

const alreadyMember = () =>
  new Refusal(
    { ja: 'すでにメンバーシップに加入しています。', en: 'You already have a membership.' },
    { errorCode: 'ALREADY_MEMBER' },
  );

/**
 * Stands for a plan that isn't active as well as for a change in the wrong direction, so a client
 * can't tell the two apart by the code.
 */
const planClosed = () =>
  new Refusal(
    { ja: 'このプランは現在ご利用いただけません。', en: 'This plan is not available now.' },
    { errorCode: 'PLAN_CLOSED' },
  );

/**
 * A null or missing uuid never matches, because the stored one is a string.
 */
function holdsPaymentLock(userId: string, uuid: string | null | undefined) {
  const lock = paymentLocks.get(userId);
  return lock !== undefined && lock.endsAt > now() && lock.uuid === uuid;
}

/** Only the artist can read who the members are. */
const membersOfPlan = ({ id, artistId }: Plan, { account }: Context) =>
  artistId === account?.id ? membersOf(artistId).filter(({ planId }) => planId === id) : null;

/**
 * Plans of every status are included; only requireActivePlan looks at the status.
 */
const plansOf = (artistId: string) => plans.where((plan) => plan.artistId === artistId);

/**
 * An unknown plan and another artist's plan fail the same comparison and both count as not found.
 * The status is tested after that, when the plan is known to exist.
 */
function requireActivePlan(planId: string, artistId: string) {
  const plan = plans.get(planId);
  if (plan?.artistId !== artistId) throw notFound();
  if (plan.status !== 'active') throw planClosed();
  return plan;
}

/** Refuses a membership that can't be changed here, because a phone's store has sold it. */
function requireChangeable(patron: Patron | undefined) {
  if (!patron) throw notFound();
  if (patron.store) throw notAllowed();
  return patron;
}

/** The fan's running membership and the plan to change to; refuses a change that isn't possible. */
function findPlanChange({ planId, artistId }: { planId: string; artistId: string }, context: Context, to: 'dearer' | 'cheaper') {
  // The membership is checked before the plan, so a fan without one gets "not found" whatever plan
  // was asked for.
  const patron = requireChangeable(runningPatron(viewerId(context), artistId));
  const plan = requireActivePlan(planId, artistId);
  // From a plan of 500 to one of 800 the difference is 300, which passes as dearer and is refused
  // as cheaper. If the current plan no longer exists, its amount counts as 0.
  const difference = plan.amount - (plans.get(patron.planId)?.amount ?? 0);
  // A plan of the same amount is refused in both directions, and a membership that is set to end
  // can't change its plan at all.
  if (patron.cancelAtPeriodEnd || (to === 'dearer' ? difference <= 0 : difference >= 0)) throw planClosed();
  return { patron, plan };
}

export const membershipResolvers: Resolvers = {
  Query: {
    // Although this is a query, it writes: the price is kept in the membership's offers under the
    // plan's id, next to offers for other plans, and upgradeSubscriptionPlan charges it from
    // there.
    previewSubscriptionUpdate(_: unknown, input: { planId: string; artistId: string }, context) {
      const { patron, plan } = findPlanChange(input, context, 'dearer');
      const diffAmount = priceUpgrade(patron, plan);
      // The price falls with every minute; the fan pays the one that was shown.
      changePatron(patron.id, { offers: { ...patron.offers, [plan.id]: diffAmount } });
      return { planId: plan.id, diffAmount };
    },
  },

  Artist: {
    patron({ id }: Artist, { userId }: { userId?: string | null }, { account }) {
      // Without a userId the viewer asks about themselves. Otherwise only that fan and the artist
      // get an answer; everybody else gets null rather than an error.
      const isAllowed = !userId || userId === account?.id || id === account?.id;
      return isAllowed ? (runningPatron(userId ?? account?.id, id) ?? null) : null;
    },
    // The number of members is open to everyone, unlike the list of who they are.
    patronCount: ({ id }: Artist) => membersOf(id).length,
    subscription({ id }: Artist) {
      const offered = plansOf(id);
      const [first] = offered;
      // The first plan's own fields double as those of the subscription, with the whole list added
      // under plans. An artist without plans has no subscription, hence null.
      return first ? { ...first, plans: offered, productId: first.appstore?.productId ?? null } : null;
    },
  },
  User: {
    organizationPatrons: ({ id }: User, _: unknown, { account }) => (id === account?.id ? patronsOf(id) : null),
  },
  MembershipSubscriptionPlan: {
    planId: ({ id }: Plan) => id,
    // Null means that the viewer isn't the artist; a plan without members gives the artist 0.
    patronCount: (plan: Plan, _: unknown, context) => membersOfPlan(plan, context)?.length ?? null,
    patrons(plan: Plan, { pageInput }: { pageInput?: PageInput }, context) {
      const members = membersOfPlan(plan, context);
      return members && page(members, pageInput, { by: ({ createdAt }) => createdAt });
    },
  },
  Patron: {
    amount: ({ planId }: Patron) => plans.get(planId)?.amount,
    artist: ({ artistId }: Patron) => artists.get(artistId),
    downgradeAtNextPeriod: ({ downgradePlanId }: Patron) => downgradePlanId !== null,
    iapSubscription: ({ store }: Patron) => store && { store },
    isFollower: ({ userId, artistId }: Patron) => isFollowing(userId, artistId),
    subscription({ id, planId, downgradePlanId }: Patron) {
      // The empty object keeps the destructuring from throwing when the plan is gone; title,
      // amount and the rest are then undefined.
      const { title, content, amount, status } = plans.get(planId) ?? {};
      return { subscriptionId: id, planId, downgradePlanId, title, content, amount, status };
    },
    type: ({ store }: Patron) => (store ? 'iap' : 'stripe'),
    user: ({ userId }: Patron) => users.get(userId),
  },

  Mutation: {
    // Every check that can refuse comes before the charge, so that no fan pays for a membership
    // that isn't started.
    startSubscription(_: unknown, { artistId, planId }: { artistId: string; planId: string }, context) {
      const userId = viewerId(context);
      const plan = requireActivePlan(planId, artistId);
      if (userId === artistId) throw notAllowed();
      if (memberPlan(userId, artistId)) throw alreadyMember();
      // A declined card ends the call here, before anything is booked for the artist or stored for
      // the fan.
      if (!chargeCard(userId, plan.amount)) throw cardDeclined();
      earn(artistId, 'subscription', plan.amount);
      return startMembership(userId, plan);
    },

    upgradeSubscriptionPlan(_: unknown, input: { planId: string; artistId: string }, context) {
      const { patron, plan } = findPlanChange(input, context, 'dearer');
      // An offer from previewSubscriptionUpdate wins over a newly calculated price, even an offer
      // of 0, since only null or undefined falls through. Without a preview the price is worked
      // out now.
      const price = patron.offers?.[plan.id] ?? priceUpgrade(patron, plan);
      if (!chargeCard(patron.userId, price)) throw cardDeclined();
      earn(patron.artistId, 'subscription', price);
      // A planned downgrade lapses with the upgrade. The offers are emptied because they were
      // priced against the plan that the fan is now leaving.
      return changePatron(patron.id, { planId: plan.id, downgradePlanId: null, offers: {} });
    },

    // Only notes the plan to change to. planId stays as it is, so the fan keeps the current plan
    // for now, and no card is charged.
    downgradeSubscriptionPlan(_: unknown, input: { planId: string; artistId: string }, context) {
      const { patron, plan } = findPlanChange(input, context, 'cheaper');
      return changePatron(patron.id, { downgradePlanId: plan.id });
    },

    cancelDowngradeSubscriptionPlan: (_: unknown, { artistId }: { artistId: string }, context) =>
      changePatron(requireChangeable(runningPatron(viewerId(context), artistId)).id, { downgradePlanId: null }),

    // A membership whose renewal couldn't be charged can be ended, too.
    stopSubscription: (_: unknown, { artistId }: { artistId: string }, context) =>
      changePatron(requireChangeable(findPatron(viewerId(context), artistId)).id, {
        cancelAtPeriodEnd: true,
        downgradePlanId: null,
      }),

    // A lock held by another attempt isn't an error: the call answers success false and leaves
    // that lock as it was.
    tryPaymentLock(_: unknown, { uuid }: { uuid: string }, context) {
      const userId = viewerId(context);
      const lock = paymentLocks.get(userId);
      const success = !lock || lock.uuid === uuid || lock.endsAt <= now();
      // Taking the lock again with the same uuid also moves its end, so a long purchase can keep
      // it by repeating the call.
      if (success) paymentLocks.put({ id: userId, uuid, endsAt: now() + lockTime });
      return { success };
    },

    // Needs a lock that is still running under the same uuid; one that has run out is refused just
    // like one never taken.
    createIapSubscription(_: unknown, { productId, uuid }: { productId: string; uuid?: string | null }, context) {
      const userId = viewerId(context);
      if (!holdsPaymentLock(userId, uuid)) throw notAllowed();
      const patron = takeSoldMembership(userId, productId);
      if (!patron) throw notFound();
      // Released only after the membership was found. When nothing was sold, the lock stays until
      // its end, and the same attempt can try again meanwhile.
      paymentLocks.delete(userId);
      return patron;
    },
  },
};

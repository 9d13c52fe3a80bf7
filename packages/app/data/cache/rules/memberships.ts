/*
 * Works out how a plan relates to the viewer's membership and for how many months it has run, and
 * updates the cache when a membership starts or changes. The plan fields find the viewer's patron
 * through the query variable and not through the plan, so a query that shows them must have `id`.
 * Starting a membership goes through join, while an upgrade only invalidates the posts.
 */
import type { FieldMergeFunction, Reference, StoreObject } from '@apollo/client';
import type { MembershipPlanRelationship } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import type { Change } from '../Change';
import { isSameNode } from '../cursorPagination';
import { storedValue } from '../inlineObjects';
import { type CacheRecord, dateAndTime, type LocalField } from '../localFields';

/** The viewer's membership of the artist whose plans a query shows; the query's variable `id` names the artist. */
const viewersPatron = ({ get, record, variables }: Parameters<LocalField>[0]) =>
  get<CacheRecord>('patron', record('Artist', (variables?.id as string | undefined) ?? ''));

const planRelationship: LocalField = (source): MembershipPlanRelationship => {
  const { get } = source;
  const patron = viewersPatron(source);
  const joined = patron && get<CacheRecord>('subscription', patron);
  if (!joined) return 'unjoined';
  const planId = get('planId');
  const isJoined = get('planId', joined) === planId;
  // Cancellation is tested first, so a planned downgrade makes no difference once the membership
  // is to end.
  if (get('cancelAtPeriodEnd', patron)) return isJoined ? 'stopping' : 'stoppingOtherPlan';
  if (get('downgradeAtNextPeriod', patron)) {
    // The plan of the next period is tested before the current one. With "old" now and "plan" to
    // come, "plan" is forJoined, "old" is forLeave and a third one is notDowngrading.
    if (get('downgradePlanId', joined) === planId) return 'forJoined';
    return isJoined ? 'forLeave' : 'notDowngrading';
  }
  // Compares prices, with a missing amount as 0: 500 against a joined 300 gives upper, 100 against
  // 300 gives lower.
  const difference = (get<number>('amount') ?? 0) - (get<number>('amount', joined) ?? 0);
  if (difference === 0) return 'joined';
  return difference > 0 ? 'upper' : 'lower';
};

/** Merges plans by their id: a post card loads only three fields of them, and the membership screens need them all. */
const mergePlans: FieldMergeFunction<(StoreObject | Reference)[] | null> = (existing, incoming, options) => {
  const stored = storedValue<(StoreObject | Reference)[]>(existing, options) ?? [];
  const idOf = (plan: StoreObject | Reference) => options.readField<string>('planId', plan);
  return (
    incoming?.map((plan) => {
      // A known plan keeps the fields that the new data lacks, but the result holds just the
      // incoming plans in their order. Stored plans that are not among them drop out.
      const known = stored.find((other) => idOf(other) === idOf(plan));
      return known ? options.mergeObjects(known, plan) : plan;
    }) ?? null
  );
};

/** Locked posts may be open now, also those after the first page. */
function invalidatePosts(change: Change) {
  change.invalidateList(change.record('Artist', change.read('artistId')), 'posts');
}

function join(change: Change) {
  invalidatePosts(change);
  const artist = change.record('Artist', change.read('artistId'));
  // An entry stored with a userId argument keeps its value; the one without it takes the new
  // membership.
  change.update(artist, 'patron', (patron, { userId }) => (userId === undefined ? change.result : patron));
  // The new membership goes first, and an older entry for the same one is dropped so that it is
  // not listed twice. A null list counts as empty.
  change.update<Reference[]>(change.read<Reference>('user'), 'organizationPatrons', (patrons) => [
    change.result,
    ...(patrons ?? []).filter((patron) => !isSameNode(patron, change.result)),
  ]);
}

export const memberships: CacheRules = {
  fields: {
    MembershipSubscriptionPlan: {
      planRelationship,
      month: (source) => {
        const { get, monthsSince } = source;
        const patron = viewersPatron(source);
        const since = patron && get<number>('createdAt', patron);
        const isJoined = patron && get('planId', get<CacheRecord>('subscription', patron)) === get('planId');
        // Months count only for the plan the viewer has; another plan gives 0.
        return since && isJoined ? monthsSince(since) : 0;
      },
    },
    Patron: {
      formattedCreatedAt: dateAndTime('createdAt'),
      formattedExpiredAt: dateAndTime('expiredAt'),
      continueMonth: ({ get, monthsSince }) => {
        const since = get<number>('createdAt');
        // Without a start date this is null, unlike month, which gives 0.
        return since ? monthsSince(since) : null;
      },
    },
  },
  merges: { createIapSubscription: join, startSubscription: join, upgradeSubscriptionPlan: invalidatePosts },
  policies: { Anything: { fields: { plans: { merge: mergePlans } } } },
};

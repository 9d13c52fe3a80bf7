import { useMutation } from '~/data/client/useMutation';
import { StopSubscriptionDocument } from './stopSubscription.generated';
import { type MembershipScreen, useArrangeMembership, useMembershipAct } from './useMembershipAct';

/** Ends a membership paid by card with the period that is paid for. */
export function useStopRenewal(options: MembershipScreen & { completed: string }) {
  const [stopSubscription] = useMutation(StopSubscriptionDocument);
  const stop = useArrangeMembership(
    ({ artistId }: { artistId: string }, requestId) => stopSubscription({ variables: { artistId }, requestId }),
    ({ cancelAtPeriodEnd }) => cancelAtPeriodEnd,
  );
  return useMembershipAct(stop, options);
}

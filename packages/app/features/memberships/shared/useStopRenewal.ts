import { useMutation } from '~/data/client/useMutation';
import { StopSubscriptionDocument } from './stopSubscription.generated';
import { type MembershipScreen, useMembershipAct } from './useMembershipAct';

/** Stops the renewal of a membership paid by card, which then ends with the period that is paid for. */
export function useStopRenewal(options: MembershipScreen & { completed: string }) {
  const [stopSubscription] = useMutation(StopSubscriptionDocument);
  return useMembershipAct((variables: { artistId: string }) => stopSubscription({ variables }), options);
}

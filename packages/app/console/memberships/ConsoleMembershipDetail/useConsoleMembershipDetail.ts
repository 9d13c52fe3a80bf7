/*
 * Loads the plan named by the route's planId, and its members by pages.
 */
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleMembershipDetailDocument } from './ConsoleMembershipDetail.generated';

export function useConsoleMembershipDetail() {
  const { planId = '' } = useRouter().router.query;
  // The callback tells usePagedList where the paged members lie in the answer; without a plan it
  // gives undefined.
  const answer = usePagedList(ConsoleMembershipDetailDocument, ({ artistSubscriptionPlan }) => artistSubscriptionPlan?.patrons, {
    variables: { planId },
  });
  const plan = answer.data?.artistSubscriptionPlan;
  return {
    state: { plan, members: answer.page, list: answer.list, failure: getLoadFailure(answer, plan) },
    actions: {},
  };
}

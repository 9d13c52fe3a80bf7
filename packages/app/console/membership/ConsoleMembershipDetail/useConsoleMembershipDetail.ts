/*
 * Loads the plan named by the route's planId, with its patrons as a paged list.
 */
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleMembershipDetailDocument } from './ConsoleMembershipDetail.generated';

export function useConsoleMembershipDetail() {
  const { planId = '' } = useRouter().router.query;
  const { data, error, page, list } = usePagedList(
    ConsoleMembershipDetailDocument,
    ({ artistSubscriptionPlan }) => artistSubscriptionPlan?.patrons,
    { variables: { planId } },
  );
  const plan = data?.artistSubscriptionPlan;
  // Passed on only when there is no plan and nothing is loading, so an error beside a loaded plan
  // isn't a failure.
  const missing = error ? ('failed' as const) : ('notFound' as const);
  return {
    state: { plan, members: page, list, failure: plan || list.loading ? undefined : missing },
    actions: {},
  };
}

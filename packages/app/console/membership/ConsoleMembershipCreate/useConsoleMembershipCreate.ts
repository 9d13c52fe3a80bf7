/*
 * Registers a new membership plan and then goes to the plan list. The submit action runs through
 * openPlan, which pairs the mutation with a lookup of an equal plan on the server, and the route
 * changes only after that has resolved.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleMembershipDocument } from '../shared/ConsoleMembership.generated';
import { planListVariables } from '../shared/planListVariables';
import { ArtistRegisterSubscriptionDocument } from './ArtistRegisterSubscription.generated';

export interface NewPlan {
  title: string;
  content: string;
  /** In yen a month. */
  amount: number;
}

export function useConsoleMembershipCreate() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { isOnScreen } = useOnScreen();
  const [register] = useMutation(ArtistRegisterSubscriptionDocument);
  const [readPlans] = useLazyQuery(ConsoleMembershipDocument, { fetchPolicy: 'network-only' });

  const openPlan = useCreateOnce<NewPlan, unknown>(
    (variables) => register({ variables }),
    async ({ title, content, amount }) => {
      // Network-only, because a cached list could lack a plan that was registered a moment ago.
      const { data } = await readPlans({ variables: planListVariables(user?.uid) });
      // All three must match: a plan with the same fee but another title isn't taken for this one.
      return data?.artist?.subscription?.plans?.find(
        (plan) => plan.amount === amount && plan.title === title && plan.content === content,
      );
    },
  );

  return {
    state: {},
    actions: {
      async onSubmit(plan: NewPlan) {
        await openPlan(plan);
        // The artist may have left during the request; then the route stays as it is.
        if (isOnScreen()) router.replace(routerPages.ConsoleMembership);
      },
    },
  };
}

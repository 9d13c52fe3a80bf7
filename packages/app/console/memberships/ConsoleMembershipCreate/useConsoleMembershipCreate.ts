import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { type ConsoleMembershipDetailFragment, ConsoleMembershipDocument } from '../shared/ConsoleMembership.generated';
import { planListVariables } from '../shared/planListVariables';
import { ArtistRegisterSubscriptionDocument } from './ArtistRegisterSubscription.generated';

export interface NewPlan {
  title: string;
  content: string;
  /** In yen a month. */
  amount: number;
}

const toRow = (plan: ConsoleMembershipDetailFragment) => ({ ...plan, id: plan.planId });

export function useConsoleMembershipCreate() {
  const { user } = useCurrentUser();
  const { router, routerPages, generatePath } = useRouter();
  const { isOnScreen } = useOnScreen();
  const [register] = useMutation(ArtistRegisterSubscriptionDocument);
  const openPlan = useCreateListed({
    create: async (variables: NewPlan, requestId: string) => {
      const { data } = await register({ variables, requestId });
      return data.artistRegisterSubscription?.subscription?.plans?.map(toRow).find(({ amount }) => amount === variables.amount);
    },
    list: { query: ConsoleMembershipDocument, variables: planListVariables(user?.uid) },
    readRows: ({ artist }) => artist?.subscription?.plans?.map((plan) => ({ node: toRow(plan) })),
    matchBy: ['title', 'content', 'amount'],
    correction: { page: ({ planId }) => generatePath(routerPages.ConsoleMembershipDetail, { planId }) },
  });

  return {
    state: {},
    actions: {
      async onSubmit(plan: NewPlan) {
        await openPlan(plan);
        if (isOnScreen()) router.returnTo(routerPages.ConsoleMembership);
      },
    },
  };
}

/*
 * Registers a new plan and then returns to the plan list.
 */
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { ArtistRegisterSubscriptionDocument } from './ArtistRegisterSubscription.generated';

export interface NewPlan {
  title: string;
  content: string;
  /** In yen a month. */
  amount: number;
}

export function useConsoleMembershipCreate() {
  const { router, routerPages } = useRouter();
  const { isStillActive } = useActiveScreen();
  const [register] = useMutation(ArtistRegisterSubscriptionDocument);

  return {
    state: {},
    actions: {
      async onSubmit(plan: NewPlan) {
        // A rejection ends onSubmit here: the route stays, and the caller gets the error.
        await register({ variables: plan });
        // The artist may have gone elsewhere during the request; then nothing moves.
        if (isStillActive()) router.returnTo(routerPages.ConsoleMembership);
      },
    },
  };
}

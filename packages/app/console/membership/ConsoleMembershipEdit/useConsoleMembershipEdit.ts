import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { whyMissing } from '~/core/frame/whyMissing';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleMembershipEditDocument, UpdateSubscriptionDocument } from './ConsoleMembershipEdit.generated';

export interface PlanEdit {
  content: string;
  /** In yen a month; it can't be changed any more. */
  amount: number;
}

export function useConsoleMembershipEdit() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ConsoleMembershipEditDocument);
  const [update] = useMutation(UpdateSubscriptionDocument);
  const { content, amount } = answer.data?.artist?.subscription ?? {};
  // The form waits for the stored plan: filled with the defaults, it would send another fee.
  const stored = typeof amount === 'number' ? { content: content ?? '', amount } : undefined;

  return {
    state: { data: stored, failure: whyMissing(answer, stored) },
    actions: {
      onSubmit: (inputs: PlanEdit) => update({ variables: { artistId: user?.uid ?? '', inputs } }),
      onLeave() {
        if (isOnScreen()) router.goBack(routerPages.ConsoleMembership);
      },
    },
  };
}

import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import {
  ConsoleMembershipEditDocument,
  type ConsoleMembershipEditQuery,
  UpdateSubscriptionDocument,
} from './ConsoleMembershipEdit.generated';

export interface PlanEdit {
  content: string;
  /** In yen a month; it can't be changed any more. */
  amount: number;
}

function toPlanEdit({ artist }: ConsoleMembershipEditQuery): PlanEdit | undefined {
  const { content, amount } = artist?.subscription ?? {};
  // The form waits for the stored plan: filled with the defaults, it would send another fee.
  return typeof amount === 'number' ? { content: content ?? '', amount } : undefined;
}

export function useConsoleMembershipEdit() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { record, failure } = useStoredRecord(ConsoleMembershipEditDocument, {}, toPlanEdit);
  const [update] = useMutation(UpdateSubscriptionDocument);

  return {
    state: { record, failure },
    actions: {
      onSubmit: (inputs: PlanEdit) => update({ variables: { artistId: user?.uid ?? '', inputs } }),
      onLeave: () => router.goBack(routerPages.ConsoleMembership),
    },
  };
}

import { isSessionEnd } from '~/core/auth/sessionCheck';
import { useAuth } from '~/core/auth/useAuth';
import { useSettle } from '~/core/forms/useSettle';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { DeactivateUserInput } from '~/data/types/schema.generated';
import { useSignOut } from '~/features/accounts/shared/useSignOut';
import { DeactivateUserDocument } from './DeactivateUser.generated';

export interface Farewell {
  reasonNumber: string;
  otherReason: string;
  opinion: string;
}

export function useDeactivationConfirm() {
  const { reloadUser } = useAuth();
  const { router, routerPages } = useRouter();
  const [deactivateUser] = useMutation(DeactivateUserDocument);
  const signOut = useSignOut();

  const deactivate = useSettle({
    act: (input: DeactivateUserInput, requestId) => deactivateUser({ variables: { input }, requestId }),
    async isDone() {
      // The service then knows nobody any more.
      const isGone = await reloadUser().then(() => false, isSessionEnd);
      // That answer has ended the session, and with it the right to see this screen.
      if (isGone) router.replace(routerPages.DeactivationCompletion);
      return isGone;
    },
  });

  async function onSubmit({ reasonNumber, otherReason, opinion }: Farewell) {
    await deactivate({ reasonNumber: Number(reasonNumber), opinion, ...(otherReason && { otherReason }) });
    // Whatever is left to clean up has been reported; the account is gone, and that is what the fan must hear.
    await signOut(routerPages.DeactivationCompletion).catch(() => undefined);
  }

  return { state: {}, actions: { onSubmit } };
}

import { isSessionEnd } from '~/core/auth/session';
import { useAuth } from '~/core/auth/useAuth';
import { noteAccountDeleted } from '~/core/router/accountDeleted';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useSignOut } from '../shared/useSignOut';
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

  /** The deletion may have worked and only its answer got lost: the service then knows nobody any more. */
  const isGone = () => reloadUser().then(() => false, isSessionEnd);

  async function onSubmit({ reasonNumber, otherReason, opinion }: Farewell) {
    const input = { reasonNumber: Number(reasonNumber), opinion, ...(otherReason && { otherReason }) };
    try {
      await deactivateUser({ variables: { input } });
      noteAccountDeleted();
    } catch (error) {
      if (!(await isGone())) throw error;
      noteAccountDeleted();
      // That answer has ended the session, and with it the right to see this screen.
      router.replace(routerPages.DeactivationCompletion);
    }
    // Whatever is left to clean up has been reported; the account is gone, and that is what the fan must hear.
    await signOut(routerPages.DeactivationCompletion).catch(() => undefined);
  }

  return { state: {}, actions: { onSubmit } };
}

import { useRouter } from '~/core/router/useRouter';
import { removeLang } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useSignOut } from '~/features/accounts/shared/useSignOut';
import { DeactivateUserDocument } from './DeactivateUser.generated';

export interface Farewell {
  reasonNumber: string;
  otherReason: string;
  opinion: string;
}

export function useDeactivationConfirm() {
  const { routerPages } = useRouter();
  const [deactivateUser] = useMutation(DeactivateUserDocument);
  const signOut = useSignOut();

  async function onSubmit({ reasonNumber, otherReason, opinion }: Farewell) {
    const input = { reasonNumber: Number(reasonNumber), opinion, ...(otherReason && { otherReason }) };
    await deactivateUser({ variables: { input } });
    // First: the end of the session stores the language again.
    await removeLang();
    // Whatever is left to clean up has been reported; the account is gone, and that is what the fan must hear.
    await signOut(routerPages.DeactivationCompletion).catch(() => undefined);
  }

  return { state: {}, actions: { onSubmit } };
}

import { getPlatform } from '~/core/device/platform';
import { useRouter } from '~/core/router/useRouter';
import { removeLang } from '~/core/storage/deviceStorage';
import { lastBuyerKey } from '~/core/storage/lastBuyerKey';
import { useMutation } from '~/data/client/useMutation';
import { useSignOut } from '~/features/accounts/shared/useSignOut';
import { DeactivateUserDocument } from './DeactivateUser.generated';

export interface DeactivationFormValues {
  reasonNumber: string;
  otherReason: string;
  opinion: string;
}

export function useDeactivationConfirm() {
  const { routerPages } = useRouter();
  const [deactivateUser] = useMutation(DeactivateUserDocument);
  const signOut = useSignOut();

  async function onSubmit({ reasonNumber, otherReason, opinion }: DeactivationFormValues) {
    const input = { reasonNumber: Number(reasonNumber), opinion, ...(otherReason && { otherReason }) };
    await deactivateUser({ variables: { input } });
    // Signing out would keep both.
    await removeLang();
    if (getPlatform() !== 'web') localStorage.removeItem(lastBuyerKey);
    // Errors while signing out have been reported. The account is gone all the same, which the next page tells the fan.
    await signOut(routerPages.DeactivationCompletion).catch(() => undefined);
  }

  return { state: {}, actions: { onSubmit } };
}

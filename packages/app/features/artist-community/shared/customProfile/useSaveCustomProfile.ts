import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { UpdateCustomProfileDocument } from '~/data/documents/UpdateCustomProfile.generated';

/** Hangs an item in a place of the profile, or nothing, and leads back. The other place stays as it is. */
export function useSaveCustomProfile(place: 'wallpaperItemId' | 'avatarItemId') {
  const { router } = useRouter();
  const { isOnScreen } = useOnScreen();
  const [updateCustomProfile, { loading: customProfileUpdating }] = useMutation(UpdateCustomProfileDocument);

  async function onSaveCustomProfile(itemId: string | null) {
    await updateCustomProfile({ variables: { updateCustomProfileInputs: { [place]: itemId } } });
    if (isOnScreen()) router.goBack();
  }
  return { customProfileUpdating, onSaveCustomProfile };
}

import { useCurrentUser } from '../auth/useCurrentUser';
import { useMessage } from '../messages/useMessage';
import { usePickPhoto } from './usePickPhoto';
import { useTmpFileUpload } from './useTmpFileUpload';

/** Lets the user pick a photo and uploads it. Resolves to nothing when none came of it; why has been told then. */
export function usePhotoUpload() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { upload } = useTmpFileUpload(user?.uid);
  const pick = usePickPhoto();

  return async function pickAndUpload() {
    const photo = await pick();
    if (!photo) return null;
    try {
      return await upload(photo);
    } catch (error) {
      showError(error);
      return null;
    }
  };
}

import { useState } from 'react';
import { useCurrentUser } from '../auth/useCurrentUser';
import { useMessage } from '../messages/useMessage';
import { usePickPhoto } from './usePickPhoto';
import { useTmpFileUpload } from './useTmpFileUpload';

/**
 * Lets the user pick a photo and uploads it. Resolves to nothing when none came of it; why has been told then.
 * `isSending` lasts until the form can have it: nothing must be saved without its picture.
 */
export function usePhotoUpload() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { upload } = useTmpFileUpload(user?.uid);
  const pick = usePickPhoto();
  const [isSending, setIsSending] = useState(false);

  async function pickAndUpload() {
    const photo = await pick();
    if (!photo) return null;
    setIsSending(true);
    try {
      return await upload(photo);
    } catch (error) {
      showError(error);
      return null;
    } finally {
      setIsSending(false);
    }
  }

  return { pickAndUpload, isSending };
}

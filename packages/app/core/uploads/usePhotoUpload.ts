import { useCurrentUser } from '../auth/useCurrentUser';
import { useMessage } from '../messages/useMessage';
import { useChosenFile } from './useChosenFile';
import { usePickPhoto } from './usePickPhoto';
import { useTmpFileUpload } from './useTmpFileUpload';

/** Lets the user pick a photo and uploads it. Nothing must be saved while `isSending`, or it would lack its image. */
export function usePhotoUpload() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { upload } = useTmpFileUpload(user?.uid);
  const pick = usePickPhoto();
  const { chooseFile, sending } = useChosenFile({ onSendError: showError });
  return { pickAndUpload: () => chooseFile(pick, (photo) => upload(photo)), isSending: sending.length > 0 };
}

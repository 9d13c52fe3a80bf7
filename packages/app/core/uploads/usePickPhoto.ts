import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useMessage } from '../messages/useMessage';
import { isPickCancelled } from './isPickCancelled';
import { pickPhoto } from './pickPhoto';

/** Lets the user pick a photo that can be uploaded. Resolves to null if the user cancels, or after an error, which it shows. */
export function usePickPhoto() {
  const { t } = useTranslator();
  const { showError } = useMessage();

  return async function pick() {
    try {
      return await pickPhoto(EnvironmentConfig.upload.mimeTypes.image);
    } catch (error) {
      if (isPickCancelled(error)) return null;
      const { message } = error as Partial<Error>;
      // The last one is the iPhone plug-in's own.
      const known = ['uploadErrorMaximumSize', 'uploadErrorImageOnly', 'User denied access to photos'] as const;
      const key = known.find((text) => text === message);
      showError(key ? t(key) : error);
      return null;
    }
  };
}

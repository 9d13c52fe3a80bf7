import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useMessage } from '../messages/useMessage';
import { pickPhoto } from './pickPhoto';

/** Asks for a photo that can be uploaded. Resolves to nothing when none came of it; why has been told then. */
export function usePickPhoto() {
  const { t } = useTranslator();
  const { showError } = useMessage();

  return async function pick() {
    try {
      return await pickPhoto(EnvironmentConfig.upload.mimeTypes.image);
    } catch (error) {
      const { message } = error as Partial<Error>;
      const isKnown = message === 'uploadErrorMaximumSize' || message === 'uploadErrorImageOnly';
      showError(isKnown ? t(message) : error);
      return null;
    }
  };
}

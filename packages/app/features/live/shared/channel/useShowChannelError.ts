import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

/** Shows an error of the camera, the microphone or the channel in the user's language. Returns the message's id. */
export function useShowChannelError() {
  const { showError } = useMessage();
  const { i18n } = useTranslator('agora');
  return (error: unknown) => {
    const { code } = (error ?? {}) as { code?: string };
    return showError(i18n.t([`errors.${code}`, 'errors.UNEXPECTED_ERROR'], {}, 'agora'));
  };
}

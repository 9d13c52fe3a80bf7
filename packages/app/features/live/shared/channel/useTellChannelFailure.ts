import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

/** Says in the fan's language why camera, microphone or channel can't be had. */
export function useTellChannelFailure() {
  const { showError } = useMessage();
  const { i18n } = useTranslator('agora');
  return (error: unknown) => {
    const { code } = (error ?? {}) as { code?: string };
    showError(i18n.t([`errors.${code}`, 'errors.UNEXPECTED_ERROR'], {}, 'agora'));
  };
}

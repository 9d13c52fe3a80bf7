import { useRef } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { SendVerificationEmailDocument } from './SendVerificationEmail.generated';
import { VerifyCodeDocument } from './VerifyCode.generated';

/** The verification code, which is mailed to an address to prove that it is the user's. */
export function useVerificationCode() {
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('mailAuth');
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const verified = useRef('');

  const sendCode = (email: string) => sendVerificationEmail({ variables: { email } });

  /** Verifies a code once: another try after a later step has failed doesn't send it again. */
  async function verify(email: string, code: string) {
    if (verified.current === `${email} ${code}`) return;
    const { data } = await verifyCode({ variables: { email, code } });
    if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
    verified.current = `${email} ${code}`;
  }

  const [resendCode, resending] = useAsyncAction(async (email: string) => {
    try {
      await sendCode(email);
      showMessage(t('resended'));
    } catch (error) {
      showError(error);
    }
  });

  return { sendCode, verify, resendCode, resending };
}

import { useEffect, useRef } from 'react';
import { prepareSocialSignIn } from '~/core/auth/firebaseApp';
import { useAuth } from '~/core/auth/useAuth';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getCredential, getMailInput, removeCredential, removeMailInput } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { useTranslator } from '~/locales/useTranslator';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { useArtistHomePath } from '../shared/useHomePath';
import { VerifyCodeDocument } from '../shared/VerifyCode.generated';

const readEmail = async () => (await getMailInput()).value ?? '';

/** Registers the e-mail address that was typed on the previous screen, once the code mailed to it is entered. */
export function useMailAuth() {
  const { updateEmailSocial, reauthenticateSocially } = useAuth();
  const { router } = useRouter();
  const homePath = useArtistHomePath();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('mailAuth');
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument);
  const verified = useRef('');
  const popupBlocked = useRef(false);

  useEffect(prepareSocialSignIn, []);

  /** Verifies a code once: another try after a later step has failed doesn't send it again. */
  async function verify(email: string, code: string) {
    if (verified.current === `${email} ${code}`) return;
    const { data } = await verifyCode({ variables: { email, code } });
    if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
    verified.current = `${email} ${code}`;
  }

  async function saveEmail(email: string) {
    try {
      await updateEmailSocial(email);
    } catch (error) {
      popupBlocked.current = (error as { code?: string }).code === 'auth/popup-blocked';
      throw error;
    }
  }

  async function saveToken() {
    const { providerId, oauthToken, oauthTokenSecret } = await getCredential();
    if (providerId !== 'twitter' || !oauthToken || !oauthTokenSecret) return;
    await saveOauthToken({ variables: { inputs: { providerId, oauthToken, oauthTokenSecret } } });
  }

  async function onSubmitMailAuth({ code }: { code: string }) {
    if (popupBlocked.current) {
      // Browsers open a popup only right after the tap.
      await reauthenticateSocially();
      popupBlocked.current = false;
    }
    const email = await readEmail();
    await verify(email, code);
    await saveEmail(email);
    // The address is registered, even if the token can't be saved.
    await saveToken().catch(showError);
    await removeMailInput();
    await removeCredential();
    router.replace(homePath);
  }

  const [onResendAuthMail, loading] = useAsyncAction(async () => {
    try {
      await sendVerificationEmail({ variables: { email: await readEmail() } });
      showMessage(t('resended'));
    } catch (error) {
      showError(error);
    }
  });

  return { state: { loading }, actions: { onResendAuthMail: () => onResendAuthMail(), onSubmitMailAuth } };
}

/*
 * Verifies the mailed code, then saves the address, then a social token if there is one, and last
 * clears the stored input and leaves the screen. A failed verification or address update stops the
 * chain, so the stored values stay for another try. A blocked popup is remembered between submits
 * and makes the next one start with a new social sign-in.
 */
import { useEffect, useRef, useState } from 'react';
import { prepareSocialSignIn } from '~/core/auth/firebaseApp';
import { hasPassword } from '~/core/auth/hasPassword';
import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';
import { artistHomePath, useRouter } from '~/core/router/useRouter';
import { getCredential, getMailInput, removeCredential, removeMailInput } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { useTranslator } from '~/locales/useTranslator';
import { useVerificationCode } from '../shared/useVerificationCode';

/** Registers the e-mail address that was typed on the previous screen, once the code mailed to it is entered. */
export function useMailAuth() {
  const { user, updateEmail, reauthenticateSocially } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('emailAddressSettings');
  const { verify, resendCode, resending } = useVerificationCode();
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument);
  // A ref, since the flag must last until the next submit but changes nothing on the screen.
  const popupBlocked = useRef(false);
  const [email, setEmail] = useState('');

  useEffect(prepareSocialSignIn, []);
  // A missing stored address becomes an empty string, and void keeps the promise from being taken
  // for the effect's cleanup function.
  useEffect(() => void getMailInput().then(({ value }) => setEmail(value ?? '')), []);

  async function saveEmail() {
    try {
      await updateEmail(email);
    } catch (error) {
      const { code } = error as { code?: string };
      popupBlocked.current = code === 'auth/popup-blocked';
      // The form asks for the password once more.
      if (code === 'auth/requires-recent-login') router.returnTo(routerPages.EmailSetting);
      // Thrown again so that onSubmitMailAuth stops here and keeps the stored address and
      // credential.
      throw error;
    }
  }

  async function saveToken() {
    const { providerId, oauthToken, oauthTokenSecret } = await getCredential();
    // Without a twitter credential that has both token parts there is nothing to save, and this
    // counts as success.
    if (providerId !== 'twitter' || !oauthToken || !oauthTokenSecret) return;
    await saveOauthToken({ variables: { inputs: { providerId, oauthToken, oauthTokenSecret } } });
  }

  async function onSubmitMailAuth({ code }: { code: string }) {
    if (popupBlocked.current) {
      // Browsers open a popup only right after the tap.
      await reauthenticateSocially();
      // Cleared only after the sign-in has succeeded, so a failed one is asked for again on the
      // next tap.
      popupBlocked.current = false;
    }
    await verify(email, code);
    await saveEmail();
    // The address is registered, even if the token can't be saved.
    await saveToken().catch(showError);
    await removeMailInput();
    // Must follow saveToken, which reads this credential.
    await removeCredential();
    if (!hasPassword(user)) return router.replace(artistHomePath);
    router.returnTo(routerPages.EmailSetting);
    showMessage(t('registerSuccess'));
  }

  return { state: { email, loading: resending }, actions: { onResendAuthMail: () => resendCode(email), onSubmitMailAuth } };
}

import { useEffect } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getInputSignUpArtist, setInputSignUpArtist } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { useNewSignIn } from '../shared/useNewSignIn';
import { VerifyCodeDocument } from '../shared/VerifyCode.generated';
import { SignupAsArtistDocument } from './SignupAsArtist.generated';

/** The second step of an artist's sign-up: creates the account once the mailed code is entered. */
export function useMailAuthArtist() {
  const { getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('mailAuthArtist');
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [signupAsArtist] = useMutation(SignupAsArtistDocument);
  const createAndSignIn = useNewSignIn();

  useEffect(() => {
    // The password is kept in memory only, so a reload loses it. Without it, the code would be used up for nothing.
    void getInputSignUpArtist().then(({ password }) => {
      if (!password) router.replace(routerPages.SignUpArtist);
    });
  }, [router.replace, routerPages]);

  async function onSubmit({ code }: { code: string }) {
    const artist = await getInputSignUpArtist();
    const { email, password } = artist;
    const inputs = Object.fromEntries(Object.entries(artist).filter(([, value]) => value !== ''));
    await createAndSignIn({
      email,
      password,
      async verify() {
        const { data } = await verifyCode({ variables: { email, code } });
        if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
      },
      make: () => signupAsArtist({ variables: { inputs } }),
    });
    // Only guests may see this screen, so the next one follows before anything is rendered.
    await getUserClaims();
    router.push(routerPages.ProfileInputArtist);
    await setInputSignUpArtist({ ...artist, password: '' });
  }

  const [onResendAuthMail, loading] = useAsyncAction(async () => {
    try {
      const { email } = await getInputSignUpArtist();
      await sendVerificationEmail({ variables: { email } });
      showMessage(t('resendCodeSuccess'));
    } catch (error) {
      showError(error);
    }
  });

  return { state: { loading }, actions: { onSubmit, onResendAuthMail: () => onResendAuthMail() } };
}

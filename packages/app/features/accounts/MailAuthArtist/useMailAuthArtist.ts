import { useEffect, useState } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useRouter } from '~/core/router/useRouter';
import { getInputSignUpArtist, setInputSignUpArtist } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useNewSignIn } from '../shared/useNewSignIn';
import { useVerificationCode } from '../shared/useVerificationCode';
import { SignupAsArtistDocument } from './SignupAsArtist.generated';

/** The second step of an artist's sign-up: creates the account once the mailed code is entered. */
export function useMailAuthArtist() {
  const { getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const { verify, resendCode, resending } = useVerificationCode();
  const [signupAsArtist] = useMutation(SignupAsArtistDocument);
  const createAndSignIn = useNewSignIn();
  const [email, setEmail] = useState('');

  useEffect(() => {
    // The password is kept in memory only, so a reload loses it. Without it, the code would be used up for nothing.
    void getInputSignUpArtist().then((artist) => {
      setEmail(artist.email);
      if (!artist.password) router.replace(routerPages.SignUpArtist);
    });
  }, [router.replace, routerPages]);

  async function onSubmit({ code }: { code: string }) {
    const artist = await getInputSignUpArtist();
    const { email, password } = artist;
    const inputs = Object.fromEntries(Object.entries(artist).filter(([, value]) => value !== ''));
    await createAndSignIn({
      email,
      password,
      verify: () => verify(email, code),
      make: () => signupAsArtist({ variables: { inputs } }),
    });
    // Only guests may see this screen, so the next one follows before anything is rendered.
    await getUserClaims();
    router.push(routerPages.ProfileInputArtist);
    await setInputSignUpArtist({ ...artist, password: '' });
  }

  return { state: { email, loading: resending }, actions: { onSubmit, onResendAuthMail: () => resendCode(email) } };
}

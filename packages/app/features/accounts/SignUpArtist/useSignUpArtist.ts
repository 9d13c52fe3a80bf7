import { authError } from '~/core/auth/authError';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { type SignUpArtistInput, setInputSignUpArtist } from '~/core/storage/deviceStorage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { ValidateAccountDocument } from './ValidateAccount.generated';

/** The first of three steps to an artist's account: who it is for. */
export function useSignUpArtist() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const [validateAccount] = useLazyQuery(ValidateAccountDocument, { fetchPolicy: 'network-only' });
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);

  async function onSignUp(values: SignUpArtistInput) {
    const { email, accountId } = values;
    const free = (await validateAccount({ variables: { input: { email, accountId } } })).data?.validateAccount;
    if (free?.email === false) throw authError('auth/email-already-in-use');
    if (free?.accountId === false) throw authError('auth/uid-already-exists');
    await sendVerificationEmail({ variables: { email } });
    await setInputSignUpArtist(values);
    router.push(routerPages.MailAuthArtist);
  }

  return {
    state: { user, code: router.query.code },
    // This application can't turn a fan's account into an artist's; the dialog that offers it only closes.
    actions: { onSignUp, onSignUpSwitch() {} },
  };
}

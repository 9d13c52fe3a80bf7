import { authError } from '~/core/auth/authError';
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useUserChange } from '~/core/auth/useUserChange';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { type SignUpArtistInput, setInputSignUpArtist } from '~/core/storage/deviceStorage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { ValidateAccountDocument } from './ValidateAccount.generated';

/** The first of three steps to an artist's account: who it is for. */
export function useSignUpArtist() {
  const { user, userClaims } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const [validateAccount] = useLazyQuery(ValidateAccountDocument, { fetchPolicy: 'network-only' });
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);

  // Artists may open their invitation again.
  useUserChange(() => {
    if (isTenantArtist(userClaims)) router.replace(routerPages.ConsoleDashboard);
  });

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
    // The API has no mutation that turns a fan's account into an artist's: the fan has to ask the company.
    actions: { onSignUp, onSignUpSwitch: () => openExternalLink(EnvironmentConfig.contactPageUrl) },
  };
}

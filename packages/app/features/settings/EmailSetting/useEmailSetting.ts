import { hasPassword } from '~/core/auth/hasPassword';
import { useAuth } from '~/core/auth/useAuth';
import { useRouter } from '~/core/router/useRouter';
import { setMailInput } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { SendVerificationEmailDocument } from '~/features/accounts/shared/SendVerificationEmail.generated';

export interface EmailChange {
  email: string;
  /** Empty for an account that has none. */
  password: string;
}

/** A new e-mail address counts only once the code mailed to it is entered: a mistyped one would lock the user out. */
export function useEmailSetting() {
  const { user, reauthenticate } = useAuth();
  const { router, routerPages } = useRouter();
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);

  async function sendVerificationMail({ email, password }: EmailChange) {
    if (password) await reauthenticate(password);
    await sendVerificationEmail({ variables: { email } });
    await setMailInput(email);
    router.push(routerPages.MailAuth);
  }

  return { state: { email: user?.email ?? '', hasPassword: hasPassword(user) }, actions: { sendVerificationMail } };
}

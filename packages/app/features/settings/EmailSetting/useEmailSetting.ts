import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { setMailInput } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { SendVerificationEmailDocument } from '~/features/accounts/shared/SendVerificationEmail.generated';
import { hasPassword } from '../shared/hasPassword';

export interface EmailChange {
  email: string;
  password: string;
}

export function useEmailSetting() {
  const { user, updateEmail } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);

  async function sendVerificationMail({ email }: Pick<EmailChange, 'email'>) {
    try {
      await sendVerificationEmail({ variables: { email } });
      await setMailInput(email);
      router.push(routerPages.MailAuth);
    } catch (error) {
      showError(error);
    }
  }

  return {
    state: { email: user?.email ?? '', hasPassword: hasPassword(user) },
    actions: {
      updateEmail: ({ email, password }: EmailChange) => updateEmail(email, password),
      sendVerificationMail,
    },
  };
}

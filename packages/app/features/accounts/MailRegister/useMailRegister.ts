import { useEffect } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { removeLang, setMailInput } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { useSignOut } from '../shared/useSignOut';

/** Asks fans for an e-mail address when their social account has none. */
export function useMailRegister() {
  const { user } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);
  const signOut = useSignOut();
  const [logOut] = useAsyncAction(async () => {
    // Before signing out: the end of the session clears the storage, but keeps a language that is still in it.
    await removeLang();
    await signOut();
  });
  const email = user?.email;

  useEffect(() => {
    if (email) router.replace(routerPages.GlobalHome);
  }, [email, router.replace, routerPages]);

  async function sendVerificationMail(values: { email: string }) {
    await sendVerificationEmail({ variables: values });
    await setMailInput(values.email);
    router.push(routerPages.MailAuth);
  }

  return { state: {}, actions: { sendVerificationMail, onLogout: () => void logOut().catch(showError) } };
}

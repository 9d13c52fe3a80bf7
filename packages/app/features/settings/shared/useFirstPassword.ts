import { useEffect } from 'react';
import { prepareSocialSignIn } from '~/core/auth/firebaseApp';
import { useAuth } from '~/core/auth/useAuth';

interface FirstPasswordOptions {
  /** Whether the form is shown: the provider's window is then prepared, so that it opens right after the tap. */
  isFormOpen: boolean;
  noEmailText: string;
}

/** Sets the first password of an account that only has Twitter or Apple; the fan confirms it in that provider's window. */
export function useFirstPassword({ isFormOpen, noEmailText }: FirstPasswordOptions) {
  const { user, linkEmail } = useAuth();

  useEffect(() => {
    if (isFormOpen) prepareSocialSignIn();
  }, [isFormOpen]);

  return async function setFirstPassword({ password }: { password: string }) {
    if (!user?.email) throw new Error(noEmailText);
    await linkEmail(user.email, password);
  };
}

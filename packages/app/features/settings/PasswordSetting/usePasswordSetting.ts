/*
 * Supplies the password page with its state and one submit action for each of the template's
 * forms.
 */
import { hasPassword } from '~/core/auth/hasPassword';
import { useAuth } from '~/core/auth/useAuth';
import { useTranslator } from '~/locales/useTranslator';
import type { PasswordChange } from '../shared/PasswordChangeForm';
import { useFirstPassword } from '../shared/useFirstPassword';

export function usePasswordSetting() {
  const { user, updatePassword } = useAuth();
  const { t } = useTranslator('unregisteredPasswordSettings');
  const userHasPassword = hasPassword(user);
  // The hook is told that its form is open exactly when the account has no password, which is when
  // the template renders that form.
  const onSubmitUnregisteredPassword = useFirstPassword({ isFormOpen: !userHasPassword, noEmailText: t('unregisteredEmail') });

  return {
    state: { hasPassword: userHasPassword, forWallet: false },
    actions: {
      // The repeated password is dropped here; it matters only to the form's validation.
      onSubmit: ({ password, newPassword }: PasswordChange) => updatePassword(password, newPassword),
      onSubmitUnregisteredPassword,
      // The template requires this action, but with forWallet false it never renders the form that
      // would call it.
      onSubmitWalletPassword: async () => {},
    },
  };
}

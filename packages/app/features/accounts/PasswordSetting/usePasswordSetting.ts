/*
 * Supplies the shared password screen with its state and handlers. An account that has a password
 * changes it through updatePassword, while one without gets its first through linkEmail.
 */
import { useEffect } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useDeviceInfo } from '~/core/device/useDeviceInfo';
import { prepareSocialSignIn } from '~/core/start/firebaseApp';
import { useTranslator } from '~/locales/useTranslator';
import { canOpenTwitter } from '../shared/canOpenTwitter';
import { hasPassword } from '../shared/hasPassword';
import type { PasswordChange } from '../shared/PasswordChangeForm';

export function usePasswordSetting() {
  const { user, updatePassword, linkEmail } = useAuth();
  const { deviceInfo } = useDeviceInfo();
  const { t } = useTranslator('unregisteredPasswordSettings');
  const { t: tIntegrations } = useTranslator('integrations');
  const changes = hasPassword(user);

  // The first password is set in the provider's window.
  useEffect(() => {
    if (!changes) prepareSocialSignIn();
  }, [changes]);

  async function onSubmitUnregisteredPassword({ password }: { password: string }) {
    // Both checks come before linkEmail, so a missing address or an unsuitable device ends in a
    // translated message and changes nothing.
    if (!user?.email) throw new Error(t('unregisteredEmail'));
    if (!canOpenTwitter(deviceInfo)) throw new Error(tIntegrations('iOSOAuthMessage'));
    await linkEmail(user.email, password);
  }

  return {
    state: { hasPassword: changes, forWallet: false },
    actions: {
      // The current password goes first and the new one second; both are strings, so a swap
      // wouldn't fail to compile.
      onSubmit: ({ password, newPassword }: PasswordChange) => updatePassword(password, newPassword),
      onSubmitUnregisteredPassword,
      // Does nothing, in keeping with forWallet being false above.
      onSubmitWalletPassword: async () => {},
    },
  };
}

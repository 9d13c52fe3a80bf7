/*
 * Shows the current email address and, below it, one of two forms. An account with a password gets
 * the form that calls `updateEmail`; one without, such as a purely social login, gets the form
 * that calls `sendVerificationMail` instead.
 */
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { CurrentValue } from '../shared/CurrentValue';
import { EmailChangeForm } from './EmailChangeForm';
import { EmailVerificationForm } from './EmailVerificationForm';
import type { useEmailSetting } from './useEmailSetting';

export function EmailSettingTemplate({ state, updateEmail, sendVerificationMail }: ViewProps<typeof useEmailSetting>) {
  const { t } = useTranslator('emailAddressSettings');
  return (
    <AccountPage page="EmailSetting" margin header={{ title: t('title') }}>
      <CurrentValue title={t('currentEmailAddress')}>{state.email}</CurrentValue>
      {state.hasPassword ? <EmailChangeForm onSubmit={updateEmail} /> : <EmailVerificationForm onSubmit={sendVerificationMail} />}
    </AccountPage>
  );
}

/*
 * Shows the account's current address above the form for a new one. createContainer joins the hook
 * to this view: the state arrives as `state` and the action as a prop of its own, which becomes
 * the form's onSubmit. The form learns from state.hasPassword whether to ask for the password.
 */
import { CurrentValue } from '~/core/forms/CurrentValue';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { EmailChangeForm } from './EmailChangeForm';
import { useEmailSetting } from './useEmailSetting';

export function EmailSettingTemplate({ state, sendVerificationMail }: ViewProps<typeof useEmailSetting>) {
  const { t } = useTranslator('emailAddressSettings');
  return (
    <PageFrame page="EmailSetting" margin header={{ title: t('title') }}>
      <CurrentValue title={t('currentEmailAddress')}>{state.email}</CurrentValue>
      <EmailChangeForm hasPassword={state.hasPassword} onSubmit={sendVerificationMail} />
    </PageFrame>
  );
}

export const EmailSettingContainer = createContainer(useEmailSetting, EmailSettingTemplate);

import { CurrentValue } from '~/core/forms/CurrentValue';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { EmailChangeForm } from './EmailChangeForm';
import { EmailVerificationForm } from './EmailVerificationForm';
import { useEmailSetting } from './useEmailSetting';

export function EmailSettingTemplate({ state, updateEmail, sendVerificationMail }: ViewProps<typeof useEmailSetting>) {
  const { t } = useTranslator('emailAddressSettings');
  return (
    <PageFrame page="EmailSetting" margin header={{ title: t('title') }}>
      <CurrentValue title={t('currentEmailAddress')}>{state.email}</CurrentValue>
      {state.hasPassword ? <EmailChangeForm onSubmit={updateEmail} /> : <EmailVerificationForm onSubmit={sendVerificationMail} />}
    </PageFrame>
  );
}

export const EmailSettingContainer = createContainer(useEmailSetting, EmailSettingTemplate);

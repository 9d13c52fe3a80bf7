/*
 * Draws the screen where the mailed code is typed, and ties it to useMailAuth. The hook's state
 * supplies the address shown in the note and the form's sending flag, while its two actions become
 * the form's submit and resend handlers.
 */
import { translateLabel } from '~/core/forms/translateLabel';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CodeForm } from '../shared/CodeForm';
import { CodeMailNote } from '../shared/CodeMailNote';
import { useMailAuth } from './useMailAuth';

/**
 * The sending flag is state.loading, which the hook sets from the resend alone, so it doesn't tell
 * whether a submitted code is still being worked on.
 */
export function MailAuthTemplate({ state, onResendAuthMail, onSubmitMailAuth }: ViewProps<typeof useMailAuth>) {
  const { t } = useTranslator('mailAuth');
  return (
    <PageFrame page="MailAuth" margin header={{ title: t('title') }}>
      <CodeMailNote email={state.email}>{t('description')}</CodeMailNote>
      <CodeForm
        label={translateLabel('mailAuth.code')}
        placeholder={t('codePlaceholder')}
        sending={state.loading}
        onSubmit={onSubmitMailAuth}
        onResend={onResendAuthMail}
      />
    </PageFrame>
  );
}

export const MailAuthContainer = createContainer(useMailAuth, MailAuthTemplate);

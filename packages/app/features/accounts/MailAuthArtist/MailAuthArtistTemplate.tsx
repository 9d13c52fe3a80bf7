/*
 * Draws the code screen of the artist sign-up and ties it to useMailAuthArtist. The address in the
 * note comes from the hook's state, and the form hands the typed code to onSubmit or asks for
 * another mail through onResendAuthMail.
 */
import { translateLabel } from '~/core/forms/translateLabel';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CodeForm } from '../shared/CodeForm';
import { CodeMailNote } from '../shared/CodeMailNote';
import { useMailAuthArtist } from './useMailAuthArtist';

/**
 * As state.loading follows the resend alone, the form's sending flag stays false while the account
 * is being created.
 */
export function MailAuthArtistTemplate({ state, onSubmit, onResendAuthMail }: ViewProps<typeof useMailAuthArtist>) {
  const { t } = useTranslator('mailAuthArtist');
  return (
    <PageFrame page="MailAuthArtist" margin header={{ title: t('title') }}>
      <CodeMailNote email={state.email}>{t('desc')}</CodeMailNote>
      <CodeForm
        label={translateLabel('mailAuthArtist.code')}
        placeholder={t('codePlaceholder')}
        sending={state.loading}
        onSubmit={onSubmit}
        onResend={onResendAuthMail}
      />
    </PageFrame>
  );
}

export const MailAuthArtistContainer = createContainer(useMailAuthArtist, MailAuthArtistTemplate);

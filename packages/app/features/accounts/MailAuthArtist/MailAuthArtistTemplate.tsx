import Typography from '@mui/material/Typography';
import { translateLabel } from '~/core/forms/translateLabel';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { CodeForm } from '../shared/CodeForm';
import type { useMailAuthArtist } from './useMailAuthArtist';

export function MailAuthArtistTemplate({ state, onSubmit, onResendAuthMail }: ViewProps<typeof useMailAuthArtist>) {
  const { t } = useTranslator('mailAuthArtist');
  return (
    <AccountPage page="MailAuthArtist" margin header={{ title: t('title') }}>
      <Typography variant="body2" sx={{ py: 6, whiteSpace: 'pre-line' }}>
        {t('desc')}
      </Typography>
      <CodeForm
        label={translateLabel('mailAuthArtist.code')}
        placeholder={t('codePlaceholder')}
        sending={state.loading}
        onSubmit={onSubmit}
        onResend={onResendAuthMail}
      />
    </AccountPage>
  );
}

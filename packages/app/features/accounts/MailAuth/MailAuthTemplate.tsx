import Typography from '@mui/material/Typography';
import { translateLabel } from '~/core/forms/translateLabel';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { CodeForm } from '../shared/CodeForm';
import type { useMailAuth } from './useMailAuth';

export function MailAuthTemplate({ state, onResendAuthMail, onSubmitMailAuth }: ViewProps<typeof useMailAuth>) {
  const { t } = useTranslator('mailAuth');
  return (
    <AccountPage page="MailAuth" margin header={{ title: t('title') }}>
      <Typography variant="body2" sx={{ py: 6, whiteSpace: 'pre-line' }}>
        {t('description')}
      </Typography>
      <CodeForm
        label={translateLabel('mailAuth.code')}
        placeholder={t('codePlaceholder')}
        sending={state.loading}
        onSubmit={onSubmitMailAuth}
        onResend={onResendAuthMail}
      />
    </AccountPage>
  );
}

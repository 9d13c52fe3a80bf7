import Typography from '@mui/material/Typography';
import { translateLabel } from '~/core/forms/translateLabel';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CodeForm } from '../shared/CodeForm';
import { useMailAuth } from './useMailAuth';

export function MailAuthTemplate({ state, onResendAuthMail, onSubmitMailAuth }: ViewProps<typeof useMailAuth>) {
  const { t } = useTranslator('mailAuth');
  return (
    <PageFrame page="MailAuth" margin header={{ title: t('title') }}>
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
    </PageFrame>
  );
}

export const MailAuthContainer = createContainer(useMailAuth, MailAuthTemplate);

/*
 * Explains the reset, takes the address and confirms with a modal that the mail was requested. The
 * sent flag links the two: send raises it after the hook's action has resolved, and closing the
 * modal lowers it, which leaves the fan on this page and free to send again.
 */
import Typography from '@mui/material/Typography';
import { Button, InformationModal, wholeWords } from 'morvel-ui';
import { useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { PasswordResetSendForm } from './PasswordResetSendForm';
import { usePasswordResetSend } from './usePasswordResetSend';

export function PasswordResetSendTemplate({ onSubmitPasswordResetSend }: ViewProps<typeof usePasswordResetSend>) {
  const { t } = useTranslator('passwordResetSend');
  const [sent, setSent] = useState(false);
  const close = () => setSent(false);

  // If the action rejects, sent stays false and the error reaches the form, which displays it.
  async function send(values: { email: string }) {
    await onSubmitPasswordResetSend(values);
    setSent(true);
  }

  return (
    <PageFrame page="PasswordResetSend" margin header={{ title: t('title') }}>
      <Typography variant="body2" sx={{ py: 6, ...wholeWords }}>
        {t('description')}
      </Typography>
      <PasswordResetSendForm onSubmit={send} />
      <InformationModal
        open={sent}
        onClose={close}
        title={t('completeMessage')}
        buttons={
          <Button size="large" onClick={close}>
            OK
          </Button>
        }
      />
    </PageFrame>
  );
}

export const PasswordResetSendContainer = createContainer(usePasswordResetSend, PasswordResetSendTemplate);

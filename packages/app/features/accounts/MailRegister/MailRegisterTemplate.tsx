/*
 * Shows why an address is needed, the form for it and a logout button in the header. The form's
 * value goes straight to the hook's sendVerificationMail, which also moves on to the code screen,
 * so nothing here tracks success.
 */
import Typography from '@mui/material/Typography';
import { Button, wholeWords } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { MailRegisterForm } from './MailRegisterForm';
import { useMailRegister } from './useMailRegister';

export function MailRegisterTemplate({ sendVerificationMail, onLogout }: ViewProps<typeof useMailRegister>) {
  const { t } = useTranslator('mailRegister');
  // Takes the place of a way back, which the header switches off: whoever doesn't want to give an
  // address can leave by logging out.
  const logout = (
    <Button variant="text" onClick={onLogout} sx={{ flexShrink: 0, minWidth: 0, px: 0, whiteSpace: 'nowrap' }}>
      {t('logout')}
    </Button>
  );
  return (
    <PageFrame page="MailRegister" margin header={{ title: t('title'), back: false, right: logout }}>
      <Typography variant="body2" sx={{ py: 6, ...wholeWords }}>
        {t('desc', { appName: EnvironmentConfig.appName })}
      </Typography>
      <MailRegisterForm onSubmit={sendVerificationMail} />
    </PageFrame>
  );
}

export const MailRegisterContainer = createContainer(useMailRegister, MailRegisterTemplate);

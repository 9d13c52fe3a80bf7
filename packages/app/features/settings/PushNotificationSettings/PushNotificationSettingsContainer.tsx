/*
 * Shows the push notification settings, with a notice on top when push is refused on the device.
 * The settings themselves come from the same hook and template as the e-mail page, here with
 * 'push'.
 */
import Alert from '@mui/material/Alert';
import { Button, wholeWords } from 'morvel-ui';
import { openNativeSettings } from '~/core/device/openNativeSettings';
import { useMessage } from '~/core/messages/useMessage';
import { useIsPushRefused } from '~/core/push/useIsPushRefused';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationSettingsTemplate } from '../shared/notificationSettings/NotificationSettingsTemplate';
import { useNotificationSettings } from '../shared/notificationSettings/useNotificationSettings';

export function PushNotificationSettingsContainer() {
  const { t } = useTranslator('pushNotificationSettings');
  const { showError } = useMessage();
  const { state, actions } = useNotificationSettings('push');
  // Is `false` when push isn't refused, which React renders as nothing. The notice's button leads
  // to the device's own settings, and a failure to open them is shown as a message.
  const notice = useIsPushRefused() && (
    <Alert
      severity="info"
      icon={false}
      action={
        <Button onClick={() => openNativeSettings().catch(showError)} sx={{ whiteSpace: 'nowrap' }}>
          {t('toSetting')}
        </Button>
      }
      sx={{ alignItems: 'center', mx: 5, mt: 4, ...wholeWords }}
    >
      {t('refused')}
    </Alert>
  );
  return <NotificationSettingsTemplate page="PushNotificationSettings" t={t} notice={notice} state={state} {...actions} />;
}

import { useTranslator } from '~/locales/useTranslator';
import { NotificationSettingsTemplate } from '../shared/notificationSettings/NotificationSettingsTemplate';
import { useNotificationSettings } from '../shared/notificationSettings/useNotificationSettings';

export function PushNotificationSettingsContainer() {
  const { t } = useTranslator('pushNotificationSettings');
  const { state, actions } = useNotificationSettings('push');
  return <NotificationSettingsTemplate page="PushNotificationSettings" t={t} state={state} {...actions} />;
}

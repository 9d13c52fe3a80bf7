/*
 * Wires the push variant of the notification settings: the shared hook, called with 'push',
 * supplies state and actions, and the shared template receives them as props.
 */
import { useTranslator } from '~/locales/useTranslator';
import { NotificationSettingsTemplate } from '../NotificationSettings/NotificationSettingsTemplate';
import { useNotificationSettings } from '../NotificationSettings/useNotificationSettings';

export function PushNotificationSettingsContainer() {
  const { t } = useTranslator('pushNotificationSettings');
  const { state, actions } = useNotificationSettings('push');
  return <NotificationSettingsTemplate page="PushNotificationSettings" t={t} state={state} {...actions} />;
}

/*
 * Joins the notification settings hook, called with 'email', to the shared template. The page
 * differs from the push settings by its texts, its page name and that argument.
 */
import { useTranslator } from '~/locales/useTranslator';
import { NotificationSettingsTemplate } from '../shared/notificationSettings/NotificationSettingsTemplate';
import { useNotificationSettings } from '../shared/notificationSettings/useNotificationSettings';

export function EmailNotificationSettingsContainer() {
  const { t } = useTranslator('emailNotificationSettings');
  const { state, actions } = useNotificationSettings('email');
  return <NotificationSettingsTemplate page="EmailNotificationSettings" t={t} state={state} {...actions} />;
}

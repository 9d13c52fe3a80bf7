/*
 * Reuses the notification settings hook and template for email: 'email' selects the channel, while
 * the page name and the texts are this screen's own.
 */
import { useTranslator } from '~/locales/useTranslator';
import { NotificationSettingsTemplate } from '../NotificationSettings/NotificationSettingsTemplate';
import { useNotificationSettings } from '../NotificationSettings/useNotificationSettings';

export function EmailNotificationSettingsContainer() {
  const { t } = useTranslator('emailNotificationSettings');
  const { state, actions } = useNotificationSettings('email');
  return <NotificationSettingsTemplate page="EmailNotificationSettings" t={t} state={state} {...actions} />;
}

/*
 * Decides which links the settings menu shows. Every entry is returned, hidden ones included, and
 * the caller has to filter by `shown`. For platform 'web' and type 'standalone', paymentMethod is
 * shown while pushNotification and autoFollowSettings are not.
 */
import { Icons } from 'morvel-ui';
import type { ApplicationType } from '~/core/config/AppManifest';
import type { Platform } from '~/core/device/platform';

interface SettingEntriesOptions {
  platform: Platform;
  applicationType: ApplicationType;
}

/** The menu's links to other screens, in their order. `title` is a text key. */
export function settingEntries({ platform, applicationType }: SettingEntriesOptions) {
  // Payment and push exclude each other: the first is for the browser, the second for everything
  // else. `to` has to be a key of routerPages, where the menu looks up the address.
  const inBrowser = platform === 'web';
  return [
    { title: 'accountSetting', to: 'AccountSetting', Icon: Icons.Key, shown: true },
    { title: 'paymentMethod', to: 'PaymentDetail', Icon: Icons.Wallet, shown: inBrowser },
    { title: 'pushNotification', to: 'PushNotificationSettings', Icon: Icons.Notice, shown: !inBrowser },
    { title: 'emailNotification', to: 'EmailNotificationSettings', Icon: Icons.Mail, shown: true },
    { title: 'autoFollowSettings', to: 'AutoFollowSettings', Icon: Icons.Group, shown: applicationType !== 'standalone' },
    { title: 'privacySettings', to: 'PrivacySettings', Icon: Icons.Key, shown: true },
    { title: 'languageSetting', to: 'LanguageSetting', Icon: Icons.Language, shown: true },
  ] as const;
}

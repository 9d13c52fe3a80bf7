import { getPlatform } from './platform';
import { setAppBadge } from './setAppBadge';

/** The phone gives up its token and shows nothing more of what it told the account that has ended. */
export async function endNotifications() {
  if (getPlatform() === 'web') return;
  const { PushNotifications } = await import('@capacitor/push-notifications');
  await Promise.all([PushNotifications.unregister(), setAppBadge(0)]);
}

import { getPlatform } from './platform';
import { setAppBadge } from './setAppBadge';

/** Unregisters the phone from push notifications after a session has ended, and removes the badge and those still shown. */
export async function endNotifications() {
  if (getPlatform() === 'web') return;
  const { PushNotifications } = await import('@capacitor/push-notifications');
  const giveUpToken = () => PushNotifications.unregister();
  // Without a network Android keeps the token, and doesn't say so.
  if (!navigator.onLine) window.addEventListener('online', giveUpToken, { once: true });
  await Promise.all([giveUpToken(), setAppBadge(0)]);
}

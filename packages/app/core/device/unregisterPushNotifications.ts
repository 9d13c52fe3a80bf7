import { getPlatform } from './platform';
import { setAppBadge } from './setAppBadge';

/** Unregisters the phone from push notifications after a session has ended, and removes the badge and the notifications still shown. */
export async function unregisterPushNotifications() {
  if (getPlatform() === 'web') return;
  const { PushNotifications } = await import('@capacitor/push-notifications');
  const unregister = () => PushNotifications.unregister();
  // Without a network Android keeps the token, and doesn't say so.
  if (!navigator.onLine) window.addEventListener('online', unregister, { once: true });
  await Promise.all([unregister(), setAppBadge(0)]);
}

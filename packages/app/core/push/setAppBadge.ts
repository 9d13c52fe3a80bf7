import { getPlatform } from '../device/platform';

/** Shows a number on the application's icon. With none left, what the phone has shown of it goes as well. */
export async function setAppBadge(count: number) {
  if (getPlatform() === 'web') return;
  const { Badge } = await import('@capawesome/capacitor-badge');
  if (count > 0) return Badge.set({ count });
  await Badge.clear();
  const { PushNotifications } = await import('@capacitor/push-notifications');
  await PushNotifications.removeAllDeliveredNotifications();
}

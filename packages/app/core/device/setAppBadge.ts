import { getPlatform } from './platform';

/** Shows a number on the application's icon. At 0, the notifications that the phone still shows are removed as well. */
export async function setAppBadge(count: number) {
  if (getPlatform() === 'web') return;
  const { Badge } = await import('@capawesome/capacitor-badge');
  if (count > 0) return Badge.set({ count });
  const { PushNotifications } = await import('@capacitor/push-notifications');
  // Side by side: not every launcher has a badge to clear.
  await Promise.all([PushNotifications.removeAllDeliveredNotifications(), Badge.clear()]);
}

import type { PluginListenerHandle } from '@capacitor/core';
import { type ActionPerformed, PushNotifications } from '@capacitor/push-notifications';
import { toKnownPath } from '../router/deepLinkPath';
import { generatePath } from '../router/paths';
import { routerPages } from '../router/useRouter';

let listening: Promise<PluginListenerHandle> | undefined;

/** Listens for taps on push notifications. Replaces the previous listener: a tap must not open its page twice. */
export function listenToNotificationTaps(onTap: (event: ActionPerformed) => void) {
  const earlier = listening;
  async function replace() {
    await (await earlier?.catch(() => undefined))?.remove();
    return PushNotifications.addListener('pushNotificationActionPerformed', onTap);
  }
  listening = replace();
  return listening;
}

/** The page that a notification is about. */
export function notificationPath({ link, type, id }: { link?: string; type?: string; id?: string } = {}) {
  if (link) return toKnownPath(link);
  if (!id) return routerPages.Notifications;
  return generatePath(type === 'official' ? routerPages.OfficialInformationDetail : routerPages.NotificationDetail, {
    notificationId: id,
  });
}

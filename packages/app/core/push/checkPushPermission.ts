import { LocalNotifications } from '@capacitor/local-notifications';
import { PushNotifications } from '@capacitor/push-notifications';
import { getPlatform } from '../device/platform';
import { captureError } from '../reports/captureError';

/** The permission for push notifications: "prompt", "granted" or "denied" in `receive`. Null in a browser, or after an error. */
export async function checkPushPermission(): Promise<{ receive: string } | null> {
  try {
    if (getPlatform() === 'web') return null;
    if (getPlatform() === 'android') return { receive: (await LocalNotifications.checkPermissions()).display };
    return await PushNotifications.checkPermissions();
  } catch (error) {
    return captureError(error, 'checkPermission');
  }
}

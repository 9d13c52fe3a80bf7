import { LocalNotifications } from '@capacitor/local-notifications';
import { PushNotifications } from '@capacitor/push-notifications';
import { getPlatform } from '../device/platform';
import { captureError } from '../reports/captureError';

/** "prompt", "granted" or "denied" in `receive`; null in a browser and where it can't be learnt. */
export async function checkPushPermission(): Promise<{ receive: string } | null> {
  try {
    if (getPlatform() === 'web') return null;
    if (getPlatform() === 'android') return { receive: (await LocalNotifications.checkPermissions()).display };
    return await PushNotifications.checkPermissions();
  } catch (error) {
    return captureError(error, 'checkPermission');
  }
}

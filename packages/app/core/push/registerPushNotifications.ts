import { Capacitor } from '@capacitor/core';
import { type ActionPerformed, PushNotifications } from '@capacitor/push-notifications';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';
import { Err, Ok, type Result } from '../Result';
import { captureError } from '../reports/captureError';
import { listenToNotificationTaps } from './notificationTaps';

async function requestPermission() {
  try {
    // A user who has allowed notifications isn't asked again.
    const { receive } = await PushNotifications.checkPermissions();
    return receive === 'granted' || (await PushNotifications.requestPermissions()).receive === 'granted';
  } catch (error) {
    captureError(error, 'requestPermissions');
    return false;
  }
}

interface Handlers {
  pushNotificationActionPerformed?: (event: ActionPerformed) => void;
}

/** Registers the phone for push notifications and returns its token, or null if the user doesn't allow them. Never rejects. */
export async function registerPushNotifications(handlers: Handlers = {}): Promise<Result<string | null>> {
  if (!Capacitor.isPluginAvailable('PushNotifications') || !(await requestPermission())) return Ok(null);
  const { promise: token, resolve, reject } = deferred<string>();
  try {
    // Never removed: Android reports a new token twice. Without a listener, the plug-in would keep the second one for the next
    // user, when it is no longer valid.
    await PushNotifications.addListener('registration', ({ value }) => resolve(value));
    await PushNotifications.addListener('registrationError', ({ error }) => {
      const failure = new Error(error);
      if (getPlatform() === 'ios' && EnvironmentConfig.environment !== 'production')
        captureError(failure, 'pushNotificationRegistrationError');
      reject(failure);
    });
    if (handlers.pushNotificationActionPerformed) await listenToNotificationTaps(handlers.pushNotificationActionPerformed);
    PushNotifications.register().catch(reject);
    return Ok(await token);
  } catch (error) {
    return Err(error);
  }
}

function deferred<Value>() {
  let resolve = (_: Value) => {};
  let reject = (_: unknown) => {};
  const promise = new Promise<Value>((onValue, onError) => {
    resolve = onValue;
    reject = onError;
  });
  return { promise, resolve, reject };
}

import { getPlatform } from '../device/platform';
import { endSupportChat } from '../device/supportChat';
import { unregisterPushNotifications } from '../device/unregisterPushNotifications';
import { captureError } from '../reports/captureError';
import { changeStorageOwner } from '../storage/storageOwner';
import { nativeAuth } from './nativeAuth';

/** Signing in with Twitter also signs in the native SDK. */
async function signOutNative() {
  if (getPlatform() !== 'web') await nativeAuth.signOut();
}

/**
 * Removes the previous account's data from the device whenever the signed-in user changes. Both arguments are user ids, undefined
 * for a guest. Runs all steps even if one fails, and never rejects.
 */
export async function clearAccountData(next: string | undefined, ended: string | undefined) {
  const steps = [changeStorageOwner(next, ended)];
  if (ended) steps.push(unregisterPushNotifications(), endSupportChat(), signOutNative());
  for (const step of await Promise.allSettled(steps)) if (step.status === 'rejected') captureError(step.reason, 'signOut');
}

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
 * Removes an account's data from the device after its session has ended, for whatever reason. Runs all steps even if one fails.
 * Never rejects.
 */
export async function clearAccountData(next: string | undefined, ended: string | undefined) {
  const steps = [changeStorageOwner(next, ended)];
  if (ended) steps.push(unregisterPushNotifications(), endSupportChat(), signOutNative());
  for (const step of await Promise.allSettled(steps)) if (step.status === 'rejected') captureError(step.reason, 'signOut');
}

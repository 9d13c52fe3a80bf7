import { endNotifications } from '../device/endNotifications';
import { getPlatform } from '../device/platform';
import { endSupportChat } from '../device/supportChat';
import { captureError } from '../reports/captureError';
import { changeStorageOwner } from '../storage/storageOwner';
import { nativeAuth } from './nativeAuth';

/** Twitter's sheet signs in the phone's own layer as well. */
async function signOutNative() {
  if (getPlatform() !== 'web') await nativeAuth.signOut();
}

/**
 * Leaves nothing of an account that has ended on the device, whatever ended it. No step keeps the others from happening.
 * Never rejects.
 */
export async function clearAccountData(next: string | undefined, ended: string | undefined) {
  const steps = [changeStorageOwner(next, ended)];
  if (ended) steps.push(endNotifications(), endSupportChat(), signOutNative());
  for (const step of await Promise.allSettled(steps)) if (step.status === 'rejected') captureError(step.reason, 'signOut');
}

import { isOutage } from '~/data/client/connectionOr';
import { canReachServer } from '../device/canReachServer';
import { getPlatform } from '../device/platform';
import { getChunkFileErrors, setChunkFileErrors } from '../storage/deviceStorage';
import { MissingBundle } from './MissingBundle';

/**
 * Whether a bundle is missing because the network or its host was down, if only for a moment: another try may bring it. A reload
 * would take along what is half written, and may end in an error page of the browser or of the host.
 */
export const isOutOfReach = async (error: unknown) =>
  error instanceof MissingBundle && (!error.status || isOutage(error.status) || !(await canReachServer()));

/** In milliseconds. If a reload was in vain, the new page misses the same file by then. */
const longestReload = 60_000;

/**
 * After a release, a page that is still open asks for files that are gone; it then reloads, once for each file.
 * False when no reload follows and the caller has to show what happened.
 */
export async function handleChunkLoadError(error: unknown): Promise<boolean> {
  if (!(error instanceof MissingBundle) || getPlatform() !== 'web') return false;
  const { file } = error;
  try {
    const known = await getChunkFileErrors();
    // A page that has been open for longer wasn't reloaded for this file just now. The file has gone a second time: its release had
    // come back for a while, in place of a faulty one.
    if (known.includes(file) && performance.now() < longestReload) return false;
    await setChunkFileErrors([...known, file]);
  } catch {
    // If the reload can't be noted, there must be none: it would be repeated for ever.
    return false;
  }
  window.location.reload();
  return true;
}

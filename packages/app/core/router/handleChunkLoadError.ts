import { canReachServer } from '../device/canReachServer';
import { getPlatform } from '../device/platform';
import { getChunkFileErrors, setChunkFileErrors } from '../storage/deviceStorage';

/**
 * Each browser words it otherwise that a file couldn't be fetched, so such an error gets a name, and the code by which the user
 * is told that the network failed. Called at the start.
 */
export function nameChunkLoadErrors() {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    // What broken code throws while it is loaded comes by here, too. Safari names the type where a host sends the start page.
    if (/dynamically imported module|Importing a module script failed|MIME type|Unable to preload CSS/.test(payload.message))
      Object.assign(payload, { name: 'ChunkLoadError', code: 'auth/network-request-failed' });
  });
}

/** Another try may bring it. Other failures of an import come from the code in the bundle. */
export const isChunkLoadError = (error: unknown): error is Error => error instanceof Error && error.name === 'ChunkLoadError';

/** Imports a bundle, if need be twice: in Safari and Firefox, a line that breaks for a moment costs no reload. */
export const importWithRetry = <Exports>(load: () => Promise<Exports>) =>
  load().catch((error: unknown) => {
    if (!isChunkLoadError(error)) throw error;
    return load();
  });

/**
 * After a release, a page that is still open asks for files that are gone; it then reloads, once for each file, or when the user
 * asks for it. So does one whose line broke: Chromium never asks again on the same page for a file that didn't come.
 * False when no reload follows and the caller has to show what happened.
 */
export async function handleChunkLoadError(error: unknown, isAsked = false): Promise<boolean> {
  if (!isChunkLoadError(error) || getPlatform() !== 'web') return false;
  // The address ends the message. Safari names none: its page reloads once for each release.
  const address = /\.\w+$/.test(error.message) ? error.message : import.meta.url;
  const file = address.replace(/.*\//, '');
  // A reload would end in an error page of the browser or of the host.
  if (!(await canReachServer())) return false;
  try {
    const known = await getChunkFileErrors();
    if (known.includes(file) && !isAsked) return false;
    await setChunkFileErrors([...new Set([...known, file])]);
  } catch {
    // If the reload can't be noted, there must be none: it would be repeated for ever.
    return false;
  }
  window.location.reload();
  return true;
}

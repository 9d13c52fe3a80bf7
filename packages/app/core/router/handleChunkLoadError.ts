import { canReachServer } from '../device/canReachServer';
import { getPlatform } from '../device/platform';
import { getChunkFileErrors, setChunkFileErrors } from '../storage/deviceStorage';

/**
 * Gives the error of a bundle that couldn't be fetched a common name, as each browser words it differently, and the code for
 * which users read that the network failed. Called at start-up.
 */
export function nameChunkLoadErrors() {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    // A bundle's own errors arrive here, too. Where a host sends the start page, Safari complains about the MIME type.
    if (/dynamically imported module|Importing a module script failed|MIME type|Unable to preload CSS/.test(payload.message))
      Object.assign(payload, { name: 'ChunkLoadError', code: 'auth/network-request-failed' });
  });
}

/** Whether a bundle couldn't be fetched, so that a retry may help. Other errors of an import come from the bundle's own code. */
export const isChunkLoadError = (error: unknown): error is Error => error instanceof Error && error.name === 'ChunkLoadError';

/** Imports a bundle, with one retry: in Safari and Firefox, a short loss of connection then costs no reload. */
export const importWithRetry = <Exports>(load: () => Promise<Exports>) =>
  load().catch((error: unknown) => {
    if (!isChunkLoadError(error)) throw error;
    return load();
  });

/**
 * Reloads the page after a bundle couldn't be fetched: after a release, an open page requests files that are gone, and Chromium
 * never requests a failed module again on the same page. It reloads once for each file, or when the user asks for it (`isAsked`).
 * False when no reload follows and the caller has to show the error.
 */
export async function handleChunkLoadError(error: unknown, isAsked = false): Promise<boolean> {
  if (!isChunkLoadError(error) || getPlatform() !== 'web') return false;
  // The message ends with the file's URL. Safari's has none: there the page reloads once for each release.
  const address = /\.\w+$/.test(error.message) ? error.message : import.meta.url;
  const file = address.replace(/.*\//, '');
  // A reload would end in an error page of the browser or of the host.
  if (!(await canReachServer())) return false;
  try {
    const known = await getChunkFileErrors();
    if (known.includes(file) && !isAsked) return false;
    await setChunkFileErrors([...new Set([...known, file])]);
  } catch {
    // Without a stored note of it, the page could reload endlessly.
    return false;
  }
  window.location.reload();
  return true;
}

import { getPlatform } from '../device/platform';
import { getChunkFileErrors, setChunkFileErrors } from '../storage/deviceStorage';
import { MissingBundle } from './MissingBundle';

/**
 * After a release, a page that is still open asks for files that are gone; it then reloads, once for each file.
 * False when no reload follows and the caller has to show what happened.
 */
export async function handleChunkLoadError(error: unknown): Promise<boolean> {
  if (!(error instanceof MissingBundle)) return false;
  const [file] = /\d*.[\w\\]*.js/.exec(error.message) ?? [];
  if (!file || getPlatform() !== 'web') return false;
  try {
    const known = await getChunkFileErrors();
    if (known.includes(file)) return false;
    await setChunkFileErrors([...known, file]);
  } catch {
    // If the reload can't be noted, there must be none: it would be repeated for ever.
    return false;
  }
  window.location.reload();
  return true;
}

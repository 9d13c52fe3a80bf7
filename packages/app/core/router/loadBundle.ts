/** What the engines say when the file itself couldn't be had; other failures come from the code in it. */
const missingFile = /dynamically imported module|importing a module script failed|unable to preload|failed to fetch/i;

const fileName = /[\w.-]+\.js\b/;

/** A bundle that didn't come, as opposed to one that is broken. */
export const isMissingBundle = (error: unknown): error is Error => error instanceof Error && error.name === 'ChunkLoadError';

/** Some browsers don't name the file, but the importing function does. */
function toChunkLoadError(error: unknown, load: () => Promise<unknown>) {
  if (!(error instanceof Error) || !missingFile.test(error.message)) return error;
  const [file = ''] = fileName.exec(/[^/]*$/.exec(error.message)?.[0] ?? '') ?? fileName.exec(String(load)) ?? [];
  const chunkError = new Error(`Loading chunk ${file} failed`, { cause: error });
  // The user reads what the code stands for.
  return Object.assign(chunkError, { name: 'ChunkLoadError', code: 'auth/network-request-failed' });
}

/** Every import that waits for a screen goes through here, so that a missing file is told apart from broken code. */
export async function loadBundle<Exports>(load: () => Promise<Exports>): Promise<Exports> {
  try {
    return await load();
  } catch (error) {
    throw toChunkLoadError(error, load);
  }
}

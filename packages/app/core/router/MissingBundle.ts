/** A file of the application couldn't be fetched; other failures of an import come from the code in it. */
export class MissingBundle extends Error {
  override name = 'ChunkLoadError';
  /** By this code the user is told that the network failed. */
  readonly code = 'auth/network-request-failed';

  constructor(file: string, cause?: unknown) {
    super(`Loading chunk ${file.replace(/.*\//, '')} failed`, { cause });
  }
}

/** A file of the application couldn't be fetched; other failures of an import come from the code in it. */
export class MissingBundle extends Error {
  override name = 'ChunkLoadError';
  /** The user reads what it stands for. */
  readonly code = 'auth/network-request-failed';

  constructor(file: string, cause?: unknown) {
    super(`Loading chunk ${file.replace(/.*\//, '')} failed`, { cause });
  }
}

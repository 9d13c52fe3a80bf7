/** A file of the application couldn't be fetched; other failures of an import come from the code in it. */
export class MissingBundle extends Error {
  override name = 'ChunkLoadError';
  /** By this code the user is told that the network failed. */
  readonly code = 'auth/network-request-failed';
  /** Its name without folders. */
  readonly file: string;

  constructor(
    path: string,
    cause?: unknown,
    /** What the host answered; 0 where the line broke. */
    readonly status = 0,
  ) {
    const file = path.replace(/.*\//, '');
    super(`Loading chunk ${file} failed`, { cause });
    this.file = file;
  }
}

import { reportException } from './crashReports';

/** Reports an error that the caller has handled. Returns null, so that the call can take the place of the missing value. */
export function captureError(error: unknown, tag: string): null {
  reportException(error, { occured: tag });
  return null;
}

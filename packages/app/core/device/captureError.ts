import { reportException } from '../start/crashReports';

/** Reports an error that the caller has dealt with; null, so that it can stand as the value of what failed. */
export function captureError(error: unknown, tag: string): null {
  reportException(error, { occured: tag });
  return null;
}

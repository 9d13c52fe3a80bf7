import { reportException } from './crashReports';

/**
 * Reports an error that the caller has handled. Returns null, so that the call can take the place of the missing value. Error
 * boundaries give their `componentStack`.
 */
export function captureError(error: unknown, tag: string, componentStack?: string | null): null {
  // Sentry shows the stack of the cause, too. It leads to the component that couldn't be rendered.
  if (componentStack && error instanceof Error)
    error.cause ??= Object.assign(new Error('Component stack'), { stack: componentStack });
  reportException(error, { occured: tag });
  return null;
}

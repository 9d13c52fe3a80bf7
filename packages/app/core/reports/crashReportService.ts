import { captureException, init, setTags } from '@sentry/browser';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { rootPackageRecord } from '../config/packageRecords';
import type { CrashReportService } from './crashReports';
import { isWorthReporting } from './isWorthReporting';

/** An error of Shaka, of a media element or a wallet. Sentry reads messages only of instances of `Error`, which these aren't. */
interface ForeignError {
  message: string;
  code?: unknown;
  stack?: string;
}

const isForeignError = (error: unknown): error is ForeignError =>
  typeof error === 'object' && error !== null && 'message' in error && !(error instanceof Error);

function capture(error: unknown, tags?: Record<string, string>) {
  if (!isForeignError(error)) return captureException(error, { tags });
  const { message, code, stack } = error;
  const readable = new Error(message || `Media error ${code}`);
  if (stack) readable.stack = stack;
  captureException(readable, { tags, extra: { error } });
}

/** Starts Sentry. Imported on demand by `crashReports.ts`, which has queued the errors until then. */
export function startCrashReportService(tags: Record<string, string>): CrashReportService {
  init({
    dsn: EnvironmentConfig.crashReportDsn,
    tracesSampleRate: 1,
    release: rootPackageRecord.version,
    maxBreadcrumbs: 50,
    attachStacktrace: true,
    // An error of Shaka's may hold another one, and that the address and status of a request.
    normalizeDepth: 6,
    environment: EnvironmentConfig.environment,
    dist: EnvironmentConfig.buildNumber ?? undefined,
    // URLs hold secrets for a moment, such as the response that opens a fan's wallet. Nor do we need the fan's IP address.
    dataCollection: { urlQueryParams: false, userInfo: false },
    beforeSend: (event) => (isWorthReporting(event) ? event : null),
  });
  setTags(tags);
  return { setTags, capture };
}

import { captureException, init, setTags } from '@sentry/browser';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { rootPackageRecord } from '../config/packageRecords';
import type { CrashReportService } from './crashReports';
import { isWorthReporting } from './isWorthReporting';

/** Starts Sentry. Imported on demand by `crashReports.ts`, which has queued the errors until then. */
export function startCrashReportService(tags: Record<string, string>): CrashReportService {
  init({
    dsn: EnvironmentConfig.crashReportDsn,
    tracesSampleRate: 1,
    release: rootPackageRecord.version,
    maxBreadcrumbs: 50,
    attachStacktrace: true,
    environment: EnvironmentConfig.environment,
    dist: EnvironmentConfig.buildNumber ?? undefined,
    // URLs hold secrets for a moment, such as the response that opens a fan's wallet. Nor do we need the fan's IP address.
    dataCollection: { urlQueryParams: false, userInfo: false },
    beforeSend: (event) => (isWorthReporting(event) ? event : null),
  });
  setTags(tags);
  return { setTags, capture: (error, ownTags) => captureException(error, { tags: ownTags }) };
}

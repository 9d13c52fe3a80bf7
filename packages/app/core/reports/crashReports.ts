import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { rootPackageRecord } from '../config/packageRecords';

type Tags = Record<string, string>;

export interface CrashReportService {
  setTags: (tags: Tags) => void;
  capture: (error: unknown, tags?: Tags) => void;
}

const pageTags: Tags = {};
/** Errors queued until Sentry has loaded. */
const queue: { error: unknown; tags?: Tags }[] = [];
const maxQueued = 50;

let service: CrashReportService | undefined;
let loading = false;

/**
 * Starts crash reporting. Sentry is bigger than the first screen's code, so it loads after that screen, or with the first error;
 * until then errors are queued.
 */
export function initCrashReports() {
  setCrashReportTags({ application: rootPackageRecord.name, applicationKey: EnvironmentConfig.applicationKey });
  if (!EnvironmentConfig.crashReportDsn) return;
  window.addEventListener('error', reportUncaught);
  window.addEventListener('unhandledrejection', reportUncaught);
  window.addEventListener('load', () => setTimeout(loadService, 5000), { once: true });
}

/** Tags of every report from now on: who, which version. */
export function setCrashReportTags(tags: Tags) {
  Object.assign(pageTags, tags);
  service?.setTags(tags);
}

export function reportException(error: unknown, tags?: Tags) {
  if (!EnvironmentConfig.crashReportDsn) {
    console.error(tags, error);
  } else if (service) {
    service.capture(error, tags);
  } else {
    if (queue.length < maxQueued) queue.push({ error, tags });
    void loadService();
  }
}

function reportUncaught(event: ErrorEvent | PromiseRejectionEvent) {
  reportException('reason' in event ? event.reason : (event.error ?? event.message));
}

async function loadService() {
  if (loading) return;
  loading = true;
  try {
    const { startCrashReportService } = await import('./crashReportService');
    service = startCrashReportService(pageTags);
    window.removeEventListener('error', reportUncaught);
    window.removeEventListener('unhandledrejection', reportUncaught);
    queue.splice(0).forEach(({ error, tags }) => service?.capture(error, tags));
  } catch {
    loading = false; // without a network; the next error tries again
  }
}

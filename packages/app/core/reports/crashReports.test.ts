// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';

const service = { setTags: vi.fn(), capture: vi.fn() };
const startCrashReportService = vi.fn((_tags: Record<string, string>) => service);

vi.mock('../config/EnvironmentConfig', () => ({
  EnvironmentConfig: { crashReportDsn: 'https://key@crashes.example/1', applicationKey: 'velmiranoste' },
}));
// `vi.mock` is moved above the constants, but this factory runs only when `loadService` imports
// the module, and by then `startCrashReportService` has its value.
vi.mock('./crashReportService', () => ({ startCrashReportService }));

test('errors from before Sentry has loaded are sent once it has', async () => {
  const { initCrashReports, reportException, setCrashReportTags } = await import('./crashReports');
  initCrashReports();
  expect(startCrashReportService).not.toHaveBeenCalled();

  const early = [new Error('first'), new Error('second'), new Error('third')];
  // Goes through the listener that `initCrashReports` added. This first error starts the loading,
  // without waiting for the page's `load` event.
  window.dispatchEvent(new ErrorEvent('error', { error: early[0] }));
  reportException(early[1], { occured: 'gps' });
  reportException(early[2]);
  // Still before the import has finished, so the tag is merged into those that the service starts
  // with.
  setCrashReportTags({ userId: 'user-rich' });
  await vi.waitFor(() => expect(service.capture).toHaveBeenCalledTimes(3), 10_000);
  // The queue keeps its order, and uncaught errors carry no tags.
  expect(service.capture.mock.calls).toEqual([
    [early[0], undefined],
    [early[1], { occured: 'gps' }],
    [early[2], undefined],
  ]);
  expect(startCrashReportService.mock.calls).toEqual([
    [{ application: 'root', applicationKey: 'velmiranoste', userId: 'user-rich' }],
  ]);
});

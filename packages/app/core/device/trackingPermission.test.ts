/*
 * Runs the permission request against a mocked plug-in and fake timers, to check that it repeats
 * after `notDetermined` and then stops.
 */
import { expect, test, vi } from 'vitest';
import { requestTrackingPermission } from './trackingPermission';

const tracking = vi.hoisted(() => ({ requestPermission: vi.fn() }));
vi.mock('@capgo/capacitor-app-tracking-transparency', () => ({ AppTrackingTransparency: tracking }));

test('a phone that is still opening the application is asked again, until it has shown the prompt', async () => {
  vi.useFakeTimers();
  // The first call gets `notDetermined`, every later one `denied`.
  tracking.requestPermission.mockResolvedValue({ status: 'denied' }).mockResolvedValueOnce({ status: 'notDetermined' });
  await requestTrackingPermission();
  expect(tracking.requestPermission).toHaveBeenCalledTimes(1);
  // Ten seconds would allow ten retries, one a second; a total of two calls shows that `denied`
  // ended them.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(tracking.requestPermission).toHaveBeenCalledTimes(2);
});

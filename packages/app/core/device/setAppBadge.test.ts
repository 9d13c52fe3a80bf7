/*
 * Checks which plug-in calls a count leads to on each platform, with both plug-ins mocked.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setAppBadge } from './setAppBadge';

/**
 * One object plays both plug-ins and holds the platform. It is hoisted because `vi.mock` is moved
 * above the imports, where ordinary constants don't exist yet.
 */
const phone = vi.hoisted(() => ({ platform: 'ios', set: vi.fn(), clear: vi.fn(), removeAllDeliveredNotifications: vi.fn() }));
vi.mock('./platform', () => ({ getPlatform: () => phone.platform }));
vi.mock('@capawesome/capacitor-badge', () => ({ Badge: phone }));
vi.mock('@capacitor/push-notifications', () => ({ PushNotifications: phone }));
beforeEach(() => vi.clearAllMocks());

// The third column lists the arguments of every `set` call, so [] means none.
test.each([
  ['ios', 3, [[{ count: 3 }]], 0],
  ['android', 0, [], 1],
  ['web', 0, [], 0],
])('on %s with %i left', async (platform, count, set, cleared) => {
  phone.platform = platform;
  await setAppBadge(count);
  expect(phone.set.mock.calls).toEqual(set);
  expect(phone.clear).toHaveBeenCalledTimes(cleared);
  expect(phone.removeAllDeliveredNotifications).toHaveBeenCalledTimes(cleared);
});

/*
 * Checks that `checkSession` signs the user out right after a successful check, whatever the
 * device's clock says.
 */
import type { User } from 'firebase/auth';
import { expect, test, vi } from 'vitest';
import { checkSession, reloadUserInBackground } from './sessionCheck';

const auth = vi.hoisted(() => ({ currentUser: {} as User, signOut: vi.fn() }));
vi.mock('firebase/auth', () => ({ getAuth: () => auth }));

test('a session that ended elsewhere ends here too, even if the clock was set back meanwhile', async () => {
  const reload = vi.fn().mockResolvedValue(undefined);
  auth.currentUser = { reload } as unknown as User;
  await reloadUserInBackground(auth.currentUser);

  // Measured with `Date.now()`, the last check's age would be about -600,000, less than the 0 that
  // `checkSession` passes, and no reload would follow.
  vi.setSystemTime(Date.now() - 10 * 60_000);
  reload.mockRejectedValue({ code: 'auth/user-token-expired' });
  await checkSession();
  expect(auth.signOut).toHaveBeenCalledOnce();
});

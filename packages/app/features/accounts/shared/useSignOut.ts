import { useAuth } from '~/core/auth/useAuth';
import { captureError } from '~/core/reports/captureError';
import { useRouter } from '~/core/router/useRouter';

/** Leaves nothing of the account on the device but its language, and the user at the welcome screen or at `page`. */
export function useSignOut() {
  const { logout, getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();

  return async function signOut(page: string = routerPages.Top) {
    const failures: unknown[] = [];
    const note = (error: unknown) => {
      failures.push(error);
      captureError(error, 'signOut');
    };
    await logout().catch(note);
    // In the same moment, or the present page's guard would lead to the login, and back here after it.
    router.replace(page);
    await getUserClaims().catch(note);
    if (failures.length > 0) throw failures[0];
  };
}

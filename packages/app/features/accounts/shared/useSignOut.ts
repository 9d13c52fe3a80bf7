import { useAuth } from '~/core/auth/useAuth';
import { captureError } from '~/core/reports/captureError';
import { useRouter } from '~/core/router/useRouter';

/** Signs out and opens the welcome screen, or `page`. Of the account's data, only the language stays on the device. */
export function useSignOut() {
  const { logout, getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();

  return async function signOut(page: string = routerPages.Top) {
    const failures: unknown[] = [];
    const collectError = (error: unknown) => {
      failures.push(error);
      captureError(error, 'signOut');
    };
    await logout().catch(collectError);
    // Immediately: otherwise the current page's guard would open the login, which leads back here.
    router.replace(page);
    await getUserClaims().catch(collectError);
    if (failures.length > 0) throw failures[0];
  };
}

import { useAuth } from '~/core/auth/useAuth';
import { useRouter } from '~/core/router/useRouter';
import { clearStorage, getLang, setLang } from '~/core/storage/deviceStorage';

/** Leaves nothing of the account on the device, and the user at the welcome screen. */
export function useSignOut() {
  const { logout, getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();

  return async function signOut() {
    await logout();
    await getUserClaims();
    // The language is the reader's, not the account's.
    const lang = await getLang();
    await clearStorage();
    if (lang) await setLang(lang);
    router.replace(routerPages.Top);
  };
}

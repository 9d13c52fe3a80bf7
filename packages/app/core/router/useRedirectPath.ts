import { useEffect, useState } from 'react';
import { getRedirectAfterLogin } from '../storage/deviceStorage';
import { safeRedirectTarget } from './redirectTarget';

/** Where guest-only pages send a signed-in user: what was stored before the login, else `home`. Null until it is known. */
export function useRedirectPath(home: string, prepare?: () => Promise<unknown>): string | null {
  const [redirectPath, setRedirectPath] = useState<string | null>(null);

  useEffect(() => {
    async function read() {
      const { value } = await getRedirectAfterLogin();
      await prepare?.();
      return safeRedirectTarget(value) ?? home;
    }
    read()
      .catch(() => home)
      .then(setRedirectPath);
    // Once: what is stored later counts for the next start.
  }, []);

  return redirectPath;
}

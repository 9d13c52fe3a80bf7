import { useEffect, useEffectEvent, useState } from 'react';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { getRedirectAfterLogin } from '~/core/storage/deviceStorage';

/** Where guest-only pages send a signed-in user: what was stored before the login, else `home`. Null until it is known. */
export function useRedirectPath(home: string, prepare?: () => Promise<unknown>): string | null {
  const [redirectPath, setRedirectPath] = useState<string | null>(null);

  const read = useEffectEvent(async () => {
    const { value } = await getRedirectAfterLogin();
    // Whoever is signed in goes on, even if the provider's profile can't be saved.
    await prepare?.().catch(() => undefined);
    setRedirectPath(safeRedirectTarget(value) ?? home);
  });
  // Once: what is stored later counts for the next start.
  useEffect(() => void read(), []);

  return redirectPath;
}

import { useEffect, useEffectEvent, useState } from 'react';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { getRedirectAfterLogin } from '~/core/storage/deviceStorage';

/** Where guest-only pages send a signed-in user: what was stored before the login, else `home`. Null until it is known. */
export function useRedirectPath(home: string, prepare?: () => Promise<unknown>): string | null {
  const [redirectPath, setRedirectPath] = useState<string | null>(null);

  const read = useEffectEvent(async () => {
    // Whoever is signed in goes on, even if the browser keeps nothing, or the provider's profile can't be saved.
    const stored = await getRedirectAfterLogin().catch(() => undefined);
    await prepare?.().catch(() => undefined);
    setRedirectPath(safeRedirectTarget(stored?.value) ?? home);
  });
  // Once: what is stored later counts for the next start.
  useEffect(() => void read(), []);

  return redirectPath;
}

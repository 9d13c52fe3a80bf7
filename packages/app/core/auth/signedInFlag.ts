/*
 * A flag in `localStorage`: whether somebody is signed in. Only the Firebase SDK knows who, and it loads late, so the next start
 * reads the flag to decide whether to wait for it.
 */

export function setSignedInFlag(isSignedIn: boolean) {
  try {
    if (isSignedIn) localStorage.setItem('signedIn', 'yes');
    else localStorage.removeItem('signedIn');
  } catch {
    // A browser that refuses to store this stores no session either.
  }
}

/** Calls `follow` when another tab has signed somebody in. `follow` returns its clean-up. */
export function onSignInElsewhere(follow: () => () => void) {
  let stop: (() => void) | undefined;
  const listener = ({ key, newValue }: StorageEvent) => {
    if (key === 'signedIn' && newValue) stop ??= follow();
  };
  window.addEventListener('storage', listener);
  return () => {
    window.removeEventListener('storage', listener);
    stop?.();
  };
}

/**
 * Whether the first screen depends on who is signed in. It doesn't when there is no flag and a page for guests is opened. If the
 * flag was lost, the user is redirected home as soon as the SDK has loaded.
 * A copy of this function runs in the page's head, so it may use nothing from outside itself.
 */
export function startNeedsUser() {
  const welcomePages = ['/', '/top', '/login', '/signUp'];
  try {
    return localStorage.getItem('signedIn') !== null || !welcomePages.includes(window.location.pathname);
  } catch {
    return true;
  }
}

/*
 * Only the identity SDK knows who is signed in, and it loads late. So the application notes for its next start that somebody
 * is, and nothing more.
 */

export function setSignedInFlag(isSignedIn: boolean) {
  try {
    if (isSignedIn) localStorage.setItem('signedIn', 'yes');
    else localStorage.removeItem('signedIn');
  } catch {
    // A browser that refuses to store this stores no session either.
  }
}

/** Calls `follow` once another tab has signed somebody in, whose account is ready then. What `follow` gives ends it. */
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
 * Whether the first screen depends on who is signed in. It doesn't when nothing is noted and a page for guests is opened.
 * Should the note have been lost, the user is led home as soon as the SDK is there.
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

/*
 * Who is signed in only the identity SDK knows, and it comes late. The application notes for its own next start that
 * somebody is, and nothing more.
 */

export function noteSignIn(isSignedIn: boolean) {
  try {
    if (isSignedIn) localStorage.setItem('signedIn', 'yes');
    else localStorage.removeItem('signedIn');
  } catch {
    // A browser that keeps nothing for us keeps no session either.
  }
}

/**
 * Whether the first screen depends on who is signed in. It doesn't for somebody without a note who opens a page where
 * guests begin; should the note have got lost, the SDK's word leads them home a moment later.
 * The page's head runs a copy of this function, so it names nothing from outside.
 */
export function startNeedsUser() {
  const welcomePages = ['/', '/top', '/login', '/signUp'];
  try {
    return localStorage.getItem('signedIn') !== null || !welcomePages.includes(window.location.pathname);
  } catch {
    return true;
  }
}

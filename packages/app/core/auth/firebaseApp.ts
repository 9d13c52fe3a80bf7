import { getApps, initializeApp } from 'firebase/app';
import {
  type Auth,
  browserLocalPersistence,
  browserPopupRedirectResolver,
  connectAuthEmulator,
  getAuth,
  initializeAuth,
} from 'firebase/auth';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

// Exported here, since every signed-in user has this bundle: a session may end offline, when nothing more can be fetched.
export { clearAccountData } from './clearAccountData';
export { checkSession, reloadUserInBackground } from './sessionCheck';

/** Private members of the SDK. If a release of it lacks them, its default behaviour applies: slower, but nobody is shut out. */
interface AuthInternals {
  /** Its helper for pop-ups and redirects. */
  _popupRedirectResolver?: { _initialize?: (auth: Auth) => Promise<unknown> };
  /** What it calls at a start with a stored user. */
  reloadAndSetCurrentUserOrClear?: (user: unknown) => Promise<void>;
  directlySetCurrentUser?: (user: unknown) => Promise<void>;
}

function initFirebaseApp({ senderId, projectId, authDomain, storageBucket, ...settings }: typeof EnvironmentConfig.firebase) {
  const app = initializeApp({
    ...settings,
    projectId,
    authDomain: authDomain || `${projectId}.firebaseapp.com`,
    storageBucket: storageBucket || `${projectId}.appspot.com`,
    messagingSenderId: senderId,
    databaseURL: `https://${projectId}.firebaseio.com`,
  });
  // On phones the helper for pop-ups loads a script from outside at every start, and nothing shows until it has come. Only a
  // social sign-in needs that script. The helper itself has to be there from the start, or the SDK refuses to link Twitter.
  const { prototype } = browserPopupRedirectResolver as { prototype?: object };
  if (prototype) Object.defineProperty(prototype, '_shouldInitProactively', { value: false });
  const auth = initializeAuth(app, {
    persistence: browserLocalPersistence,
    popupRedirectResolver: browserPopupRedirectResolver,
  });
  // Guests can't choose the page's language. The browser's is the one in which users can read the service's mails.
  auth.languageCode = navigator.language;
  // A page restored from the back/forward cache has missed other pages' storage events. This one makes the SDK read again.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.dispatchEvent(new StorageEvent('storage')));
  // By default the SDK first checks the stored user with the service, shows nothing until then, and signs the user out if that
  // fails. We check while the first screen is shown (`reloadUserInBackground`).
  const session = auth as AuthInternals;
  if (session.reloadAndSetCurrentUserOrClear && session.directlySetCurrentUser)
    session.reloadAndSetCurrentUserOrClear = session.directlySetCurrentUser;
  const { identity } = EnvironmentConfig.standIns;
  if (identity) connectAuthEmulator(auth, identity, { disableWarnings: true });
  return app;
}

/** The one Firebase app, initialised on first use. */
export const getFirebaseApp = () => getApps()[0] ?? initFirebaseApp(EnvironmentConfig.firebase);

export const getFirebaseAuth = () => getAuth(getFirebaseApp());

/** Preloads the script for sign-in pop-ups, since browsers open a pop-up only right after a tap. */
export function prepareSocialSignIn() {
  const auth = getFirebaseAuth();
  // If it fails, the user sees the error after tapping.
  (auth as AuthInternals)._popupRedirectResolver?._initialize?.(auth).catch(() => undefined);
}

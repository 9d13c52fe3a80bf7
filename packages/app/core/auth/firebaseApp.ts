import { getApps, initializeApp } from 'firebase/app';
import {
  type Auth,
  browserLocalPersistence,
  browserPopupRedirectResolver,
  connectAuthEmulator,
  getAuth,
  initializeAuth,
  type PopupRedirectResolver,
} from 'firebase/auth';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { EarlierSessions } from './EarlierSessions';

export { isSessionLate } from './EarlierSessions';
// Whoever is signed in has this bundle. An account may end without a network, when nothing more can be fetched.
export { handOverDevice } from './handOverDevice';
export { checkSession, refreshInBackground } from './sessionCheck';

/** Private members of the SDK's helper for pop-ups and redirects. */
interface SocialSignInHelper {
  _shouldInitProactively: boolean;
  _initialize: (auth: Auth) => Promise<unknown>;
}

let helper: SocialSignInHelper | undefined;

/**
 * On phones the SDK's own helper loads a script from outside at every start, and nothing shows until it has come.
 * Only a social sign-in needs that script.
 */
class PatientHelper extends (browserPopupRedirectResolver as unknown as new () => SocialSignInHelper) {
  constructor() {
    super();
    // The SDK makes the one instance itself.
    helper = this;
  }
  // The SDK's class has a getter of this name, which a plain field could not replace.
  override get _shouldInitProactively() {
    return false;
  }
}

/** Private members of the SDK's usage statistics. */
interface UsageStatistics {
  container: { getProvider: (name: 'heartbeat') => { getImmediate: () => unknown } };
}

/** Private members of the SDK, which it calls at a start with a stored user. */
interface StoredSession {
  reloadAndSetCurrentUserOrClear: (user: unknown) => Promise<void>;
  directlySetCurrentUser: (user: unknown) => Promise<void>;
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
  // The statistics lie in IndexedDB, and each request to the identity service would wait for them.
  (app as unknown as UsageStatistics).container.getProvider('heartbeat').getImmediate = () => null;
  const auth = initializeAuth(app, {
    persistence: [browserLocalPersistence, EarlierSessions],
    popupRedirectResolver: PatientHelper as unknown as PopupRedirectResolver,
  });
  // A page restored from the back/forward cache has missed the storage events of other pages. This one has the SDK read anew.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.dispatchEvent(new StorageEvent('storage')));
  // By itself the SDK first asks the service about the stored user, shows nothing until then, and signs the user out if that
  // fails. We ask while the first screen is shown (`refreshInBackground`).
  const session = auth as unknown as StoredSession;
  session.reloadAndSetCurrentUserOrClear = session.directlySetCurrentUser;
  const { identity } = EnvironmentConfig.standIns;
  if (identity) connectAuthEmulator(auth, identity, { disableWarnings: true });
  return app;
}

/** The services' one app, set up by whoever needs it first. */
export const getFirebaseApp = () => getApps()[0] ?? initFirebaseApp(EnvironmentConfig.firebase);

export const getFirebaseAuth = () => getAuth(getFirebaseApp());

/** A browser only opens a pop-up right after a tap, so a screen that offers one fetches the script beforehand. */
export function prepareSocialSignIn() {
  const auth = getFirebaseAuth();
  // A failure shows when the user taps; until then nobody asked.
  helper?._initialize(auth).catch(() => undefined);
}

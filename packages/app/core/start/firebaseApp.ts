import { getApps, initializeApp } from 'firebase/app';
import {
  type Auth,
  browserLocalPersistence,
  browserPopupRedirectResolver,
  connectAuthEmulator,
  getAuth,
  indexedDBLocalPersistence,
  initializeAuth,
  type PopupRedirectResolver,
} from 'firebase/auth';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** What the SDK keeps to itself of the helper for pop-ups and redirects. */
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

/** What the SDK keeps to itself of a start with a stored user. */
interface StoredSession {
  reloadAndSetCurrentUserOrClear: (user: unknown) => Promise<void>;
  directlySetCurrentUser: (user: unknown) => Promise<void>;
}

function initFirebaseApp({ senderId, projectId, ...settings }: typeof EnvironmentConfig.firebase) {
  const app = initializeApp({
    ...settings,
    projectId,
    messagingSenderId: senderId,
    authDomain: `${projectId}.firebaseapp.com`,
    databaseURL: `https://${projectId}.firebaseio.com`,
    storageBucket: `${projectId}.appspot.com`,
  });
  const auth = initializeAuth(app, {
    persistence: [indexedDBLocalPersistence, browserLocalPersistence],
    popupRedirectResolver: PatientHelper as unknown as PopupRedirectResolver,
  });
  // The SDK would ask the service about the stored user before anything shows, and sign out when that merely fails.
  // We ask beside the first screen (`refreshBeside`).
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

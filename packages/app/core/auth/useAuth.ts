import {
  confirmPasswordReset,
  EmailAuthProvider,
  linkWithCredential,
  linkWithRedirect,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  TwitterAuthProvider,
  type User,
  unlink,
  updateEmail,
  updatePassword,
  verifyPasswordResetCode,
} from 'firebase/auth';
import { setCacheAccount } from '~/data/client/account';
import { getFirebaseAuth } from './firebaseApp';
import { hasPassword } from './hasPassword';
import { readRedirectResult } from './readRedirectResult';
import { readUserClaims } from './session';
import { waitForAuthUser } from './sessionCheck';
import { reauthenticateSocially, signInWithApple, signInWithTwitter, waitForPageRestore } from './socialSignIn';
import { toAuthUser } from './toAuthUser';
import { useCurrentUser } from './useCurrentUser';

const socialProviders: unknown[] = ['twitter.com', 'apple.com'];

async function requireUser() {
  const user = await waitForAuthUser();
  if (!user) throw new Error('user not found');
  return user;
}

const requiresRecentLogin = (error: unknown) => (error as { code?: string }).code === 'auth/requires-recent-login';

/**
 * To hide which addresses have an account, the service may answer a wrong password with a code for any wrong credential. Here
 * it can only be the password.
 */
async function checkPassword<Answer>(answer: Promise<Answer>) {
  try {
    return await answer;
  } catch (error) {
    if ((error as { code?: string }).code !== 'auth/invalid-credential') throw error;
    throw Object.assign(new Error('The address or the password is wrong.', { cause: error }), { code: 'auth/wrong-password' });
  }
}

async function reauthenticate(user: User, password: string) {
  await checkPassword(reauthenticateWithCredential(user, EmailAuthProvider.credential(user.email ?? '', password)));
}

/** The signed-in user, and all actions on the account, from signing in to a new password. They reject with Firebase's errors. */
export function useAuth() {
  const { user, loading, userClaims, setUser, setUserClaims } = useCurrentUser();

  async function changeEmail(current: User, email: string) {
    await updateEmail(current, email);
    // By now another tab may have signed somebody else in.
    setUser(toAuthUser(getFirebaseAuth().currentUser));
  }

  return {
    user,
    loading,
    userClaims,
    isAuthenticated: user !== null,
    /** Signs in only through Twitter or Apple: there is no password to ask for. */
    isBoundWithSNS: user?.providers?.length === 1 && socialProviders.includes(user.providers[0]?.providerId),

    /** `prepare` runs as the new user, before any screen knows of it; when it fails, nobody is signed in. */
    async loginWithEmail(email: string, password: string, prepare?: () => Promise<unknown>) {
      const auth = getFirebaseAuth();
      const result = await checkPassword(signInWithEmailAndPassword(auth, email, password));
      if (prepare) {
        try {
          await setCacheAccount(result.user.uid);
          await prepare();
        } catch (error) {
          await auth.signOut();
          await setCacheAccount(user?.uid ?? null);
          throw error;
        }
      }
      const signedIn = toAuthUser(result.user);
      setUser(signedIn);
      return signedIn;
    },

    async signInWithApple() {
      setUser(toAuthUser(await signInWithApple()));
    },

    async signInWithTwitter() {
      const result = await signInWithTwitter();
      setUser(result.user);
      return result;
    },

    getRedirectResult: readRedirectResult,

    /** Gives an account that had only Twitter or Apple a password. */
    async linkEmail(email: string, password: string) {
      // Read without waiting: a browser opens the provider's window only right after the tap.
      const current = getFirebaseAuth().currentUser ?? (await requireUser());
      await reauthenticateSocially(current);
      const linked = await linkWithCredential(current, EmailAuthProvider.credential(email, password));
      setUser(toAuthUser(linked.user));
    },

    async unlinkEmail() {
      setUser(toAuthUser(await unlink(await requireUser(), 'password')));
    },

    /** Redirects to Twitter. Afterwards `getRedirectResult` returns the result. */
    async linkTwitter() {
      const current = await requireUser();
      await Promise.race([linkWithRedirect(current, new TwitterAuthProvider()), waitForPageRestore()]);
    },

    async unLinkTwitter() {
      setUser(toAuthUser(await unlink(await requireUser(), 'twitter.com')));
    },

    /**
     * Changes the address, which the service allows only within five minutes after a sign-in. Later, users without a password
     * sign in with Twitter or Apple once more; for the others it rejects.
     */
    async updateEmail(email: string) {
      const current = getFirebaseAuth().currentUser;
      if (!current) return;
      try {
        await changeEmail(current, email);
      } catch (error) {
        if (hasPassword(user) || !requiresRecentLogin(error)) throw error;
        await reauthenticateSocially(current);
        await changeEmail(current, email);
      }
    },

    /** Checks the password of the signed-in user, which counts as a sign-in. */
    async reauthenticate(password: string) {
      const current = getFirebaseAuth().currentUser;
      if (current) await reauthenticate(current, password);
    },

    /** Opens the provider's window; call it right after a tap. */
    async reauthenticateSocially() {
      const current = getFirebaseAuth().currentUser;
      if (current) await reauthenticateSocially(current);
    },

    async updatePassword(currentPassword: string, newPassword: string) {
      const current = getFirebaseAuth().currentUser;
      if (!current) return;
      await reauthenticate(current, currentPassword);
      await updatePassword(current, newPassword);
    },

    sendPasswordResetEmail: (email: string) => sendPasswordResetEmail(getFirebaseAuth(), email),
    verifyPasswordResetCode: (code: string) => verifyPasswordResetCode(getFirebaseAuth(), code),
    confirmPasswordReset: (code: string, password: string) => confirmPasswordReset(getFirebaseAuth(), code, password),

    /** To be called after each sign-in and sign-out: the claims of the last session stay until then. */
    async getUserClaims() {
      const claims = await readUserClaims();
      setUserClaims(claims);
      return claims;
    },

    async reloadUser() {
      const { currentUser } = getFirebaseAuth();
      await currentUser?.reload();
      setUser(toAuthUser(getFirebaseAuth().currentUser));
    },

    async logout() {
      try {
        await getFirebaseAuth().signOut();
      } finally {
        setUser(null);
      }
    },
  };
}

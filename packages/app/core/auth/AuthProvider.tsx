import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { setCacheAccount } from '~/data/client/account';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { loadFirebase, waitForFirebase } from './loadFirebase';
import { getStoredUser, readCachedClaims, readUserClaims, watchStoredUser } from './session';
import { onSignInElsewhere, setSignedInFlag, startNeedsUser } from './signedInFlag';
import { toAuthUser } from './toAuthUser';
import type { AuthUser, UserClaims } from './types';
import { AuthContext, type AuthState } from './useCurrentUser';

const driver: string = EnvironmentConfig.auth.driver;
if (driver !== 'firebase' || !EnvironmentConfig.firebase) throw new Error(`adapter is unknown: ${driver}`);

const needsUser = startNeedsUser();

/** Loads the GraphQL client. If that fails, the screen that needs it shows the error. */
const loadData = () => import('~/data/client/useGraphqlClient').catch(() => undefined);

/** Keeps the known object if the fresh one is equal: a new object would render every screen again. */
const keepIfSame = <Value,>(known: Value, fresh: Value) => (JSON.stringify(known) === JSON.stringify(fresh) ? known : fresh);

/** Provides the signed-in user, and follows sign-ins and sign-outs, also those in other tabs. */
export function AuthProvider({ children }: { children: ReactNode }) {
  return <AuthContext value={useAuthState()}>{children}</AuthContext>;
}

function useAuthState(): AuthState {
  const [loading, setLoading] = useState(needsUser);
  const [user, storeUser] = useState<AuthUser | null>(null);
  const [userClaims, setUserClaims] = useState<UserClaims | null>(null);
  const [error, setError] = useState<unknown>(null);

  const currentUid = useRef<string>(undefined);
  const [endedAccounts, setEndedAccounts] = useState(0);

  const setUser = useCallback((next: AuthUser | null) => {
    setSignedInFlag(next !== null);
    const previousUid = currentUid.current;
    currentUid.current = next?.uid;
    if (previousUid !== next?.uid) {
      void loadFirebase().then(({ clearAccountData }) => clearAccountData(next?.uid, previousUid));
      if (previousUid) setEndedAccounts((count) => count + 1);
    }
    // Before any screen knows of the new account: none may show another account's data.
    void setCacheAccount(next?.uid ?? null);
    storeUser(next);
  }, []);

  useEffect(() => {
    async function start() {
      try {
        // Load the data client while the session is being looked up.
        if (needsUser) void loadData();
        const { reloadUserInBackground } = await waitForFirebase();
        const stored = await getStoredUser();
        // The client restores the account's stored data before the first screen is rendered. Guests' first pages need no data.
        if (stored || needsUser) (await loadData())?.getGraphqlClient();
        await setCacheAccount(stored?.uid ?? null);
        setUser(toAuthUser(stored));
        if (!stored) return;
        // The stored claims are good enough for the first screen; without a network they stay.
        setUserClaims(readCachedClaims(stored));
        reloadUserInBackground(stored)
          .then(async () => {
            storeUser((known) => (known?.uid === stored.uid ? keepIfSame(known, toAuthUser(stored)) : known));
            const claims = await readUserClaims();
            setUserClaims((known) => keepIfSame(known, claims));
          })
          .catch(setError);
      } catch (failure) {
        setError(failure);
      } finally {
        setLoading(false);
      }
    }
    void start();
  }, [setUser]);

  // The service may end the session, and another tab may sign in, sign out or change the account. A screen that still showed this
  // user would act for another one.
  const uid = user?.uid;
  useEffect(() => {
    const follow = () =>
      watchStoredUser((current) => {
        if (current?.uid === uid) return;
        setUser(toAuthUser(current));
        if (current) readUserClaims().then(setUserClaims, setError);
      });
    return uid ? follow() : onSignInElsewhere(follow);
  }, [uid, setUser]);

  return useMemo(
    () => ({ loading, user, error, setUser, userClaims, setUserClaims, endedAccounts }),
    [loading, user, error, setUser, userClaims, endedAccounts],
  );
}

import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { setCacheAccount } from '~/data/client/account';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { waitForFirebase } from '../start/loadFirebase';
import { getStoredUser, readHeldClaims, readUserClaims, refreshBeside, watchStoredUser } from './session';
import { noteSignIn, startNeedsUser } from './signInNote';
import { toAuthUser } from './toAuthUser';
import type { AuthUser, UserClaims } from './types';
import { AuthContext, type AuthState } from './useCurrentUser';

const driver: string = EnvironmentConfig.auth.driver;
if (driver !== 'firebase' || !EnvironmentConfig.firebase) throw new Error(`adapter is unknown: ${driver}`);

const needsUser = startNeedsUser();

/** A bundle that doesn't come is the screen's own to tell. */
const loadData = () => import('~/data/client/useGraphqlClient').catch(() => undefined);

/** The same value unless there is something new in it: every screen draws again with another one. */
const takeNews = <Value,>(known: Value, fresh: Value) => (JSON.stringify(known) === JSON.stringify(fresh) ? known : fresh);

export function AuthProvider({ children }: { children: ReactNode }) {
  return <AuthContext value={useAuthState()}>{children}</AuthContext>;
}

function useAuthState(): AuthState {
  const [loading, setLoading] = useState(needsUser);
  const [user, storeUser] = useState<AuthUser | null>(null);
  const [userClaims, setUserClaims] = useState<UserClaims | null>(null);
  const [error, setError] = useState<unknown>(null);

  const present = useRef<string>(undefined);
  const [endedAccounts, setEndedAccounts] = useState(0);

  const setUser = useCallback((next: AuthUser | null) => {
    noteSignIn(next !== null);
    if (present.current && present.current !== next?.uid) setEndedAccounts((count) => count + 1);
    present.current = next?.uid;
    // Each account sees its own data from its first screen on.
    void setCacheAccount(next?.uid ?? null);
    storeUser(next);
  }, []);

  useEffect(() => {
    async function start() {
      try {
        // Side by side with the look at who is there.
        if (needsUser) void loadData();
        await waitForFirebase();
        const stored = await getStoredUser();
        // What was seen last is back before the first screen is drawn. Where guests begin, nothing comes from the server.
        if (stored || needsUser) (await loadData())?.openGraphqlClient();
        await setCacheAccount(stored?.uid ?? null);
        setUser(toAuthUser(stored));
        if (!stored) return;
        // Good enough for the first screen, and without a network it stays at that.
        setUserClaims(readHeldClaims(stored));
        refreshBeside(stored)
          .then(async () => {
            storeUser((known) => (known?.uid === stored.uid ? takeNews(known, toAuthUser(stored)) : known));
            const claims = await readUserClaims();
            setUserClaims((known) => takeNews(known, claims));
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

  // The service may end the session, and another tab may sign out or change the account. A screen that went on showing
  // this user would act for somebody else.
  const uid = user?.uid;
  useEffect(() => {
    if (!uid) return;
    return watchStoredUser((present) => {
      if (present?.uid === uid) return;
      setUser(toAuthUser(present));
      if (present) readUserClaims().then(setUserClaims, setError);
    });
  }, [uid, setUser]);

  return useMemo(
    () => ({ loading, user, error, setUser, userClaims, setUserClaims, endedAccounts }),
    [loading, user, error, setUser, userClaims, endedAccounts],
  );
}

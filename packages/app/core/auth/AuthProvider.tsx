import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { setCacheAccount } from '~/data/client/account';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getFirebaseAuth } from '../start/firebaseApp';
import { getStoredUser, isSessionEnd, readUserClaims, refreshBeside } from './session';
import { toAuthUser } from './toAuthUser';
import type { AuthUser, UserClaims } from './types';
import { AuthContext, type AuthState } from './useCurrentUser';

const driver: string = EnvironmentConfig.auth.driver;
if (driver !== 'firebase' || !EnvironmentConfig.firebase) throw new Error(`adapter is unknown: ${driver}`);

/** Where guests begin: nothing on these pages comes from the server, so its client needn't be there yet. */
const welcomePages = ['/', '/top', '/login', '/signUp'];

const isWelcomed = () => welcomePages.includes(window.location.pathname);

/** A bundle that doesn't come is the screen's own to tell. */
const loadData = () => import('~/data/client/useGraphqlClient').catch(() => undefined);

/** What was seen last is back before the first screen is drawn. */
async function openData(isGuest: boolean) {
  if (isGuest && isWelcomed()) return;
  (await loadData())?.openGraphqlClient();
}

/** The same record unless the service knew something new of the same user: every screen draws again with another one. */
function takeNews(known: AuthUser | null, fresh: AuthUser) {
  return known?.uid === fresh.uid && JSON.stringify(known) !== JSON.stringify(fresh) ? fresh : known;
}

export function AuthProvider({ children }: { children: ReactNode }) {
  return <AuthContext value={useAuthState()}>{children}</AuthContext>;
}

function useAuthState(): AuthState {
  const [loading, setLoading] = useState(true);
  const [user, storeUser] = useState<AuthUser | null>(null);
  const [userClaims, setUserClaims] = useState<UserClaims | null>(null);
  const [error, setError] = useState<unknown>(null);

  /** Each account sees its own data from its first screen on. */
  const setUser = useCallback((next: AuthUser | null) => {
    void setCacheAccount(next?.uid ?? null);
    storeUser(next);
  }, []);

  useEffect(() => {
    async function start() {
      try {
        // Side by side with the look at who is there.
        if (!isWelcomed()) void loadData();
        const stored = await getStoredUser();
        await openData(!stored);
        await setCacheAccount(stored?.uid ?? null);
        storeUser(toAuthUser(stored));
        setUserClaims(await readUserClaims());
        // The stored user is good enough for the first screen; without a network it stays at that.
        if (stored) {
          refreshBeside(stored).then(
            () => storeUser((known) => takeNews(known, toAuthUser(stored))),
            (failure: unknown) => {
              setError(failure);
              if (isSessionEnd(failure)) void getFirebaseAuth().signOut();
            },
          );
        }
      } catch (failure) {
        setError(failure);
      } finally {
        setLoading(false);
      }
    }
    void start();
  }, []);

  // The service may end the session, and another tab may sign out or change the account. A screen that went on showing
  // this user would act for somebody else.
  useEffect(() => {
    if (!user) return;
    return getFirebaseAuth().onAuthStateChanged((present) => {
      if (present?.uid === user.uid) return;
      setUser(toAuthUser(present));
      if (present) readUserClaims().then(setUserClaims, setError);
    });
  }, [user, setUser]);

  return useMemo(
    () => ({ loading, user, error, setUser, userClaims, setUserClaims }),
    [loading, user, error, setUser, userClaims],
  );
}

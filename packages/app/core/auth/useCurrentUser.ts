import { createContext, useContext } from 'react';
import type { AuthUser, UserClaims } from './types';

export interface AuthState {
  /** Until the session of the last visit is known. */
  loading: boolean;
  user: AuthUser | null;
  /** Why the start couldn't ask the service; the user may still be there. */
  error: unknown;
  setUser: (user: AuthUser | null) => void;
  userClaims: UserClaims | null;
  setUserClaims: (claims: UserClaims | null) => void;
  /** Accounts that were signed in since the start and aren't any more. */
  endedAccounts: number;
}

export const AuthContext = createContext<AuthState>({
  loading: false,
  user: null,
  error: null,
  setUser: () => {},
  userClaims: null,
  setUserClaims: () => {},
  endedAccounts: 0,
});

export const useCurrentUser = () => useContext(AuthContext);

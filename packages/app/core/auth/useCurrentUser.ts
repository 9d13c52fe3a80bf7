import { createContext, useContext } from 'react';
import type { AuthUser, UserClaims } from './types';

export interface AuthState {
  /** True until the stored session has been looked up. */
  loading: boolean;
  user: AuthUser | null;
  /** Why the session couldn't be checked at start; the user may still be signed in. */
  error: unknown;
  setUser: (user: AuthUser | null) => void;
  userClaims: UserClaims | null;
  setUserClaims: (claims: UserClaims | null) => void;
  /** How many accounts have been signed out since the start. */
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

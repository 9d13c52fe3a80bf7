import { useEffect, useRef } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import type { AuthUser } from './types';
import { useCurrentUser } from './useCurrentUser';

/** Tells who is signed in, at once and with every change. */
export function useUserChange(onChange: (change: { user: AuthUser | null; applicationKey: string }) => void) {
  const { user } = useCurrentUser();
  const latest = useRef(onChange);
  useEffect(() => {
    latest.current = onChange;
  });
  useEffect(() => {
    latest.current({ user, applicationKey: EnvironmentConfig.applicationKey });
  }, [user]);
}

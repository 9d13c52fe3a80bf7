import { useEffect, useEffectEvent } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import type { AuthUser } from './types';
import { useCurrentUser } from './useCurrentUser';

/** Calls `onChange` with the signed-in user, at once and after every change. */
export function useUserChange(onChange: (change: { user: AuthUser | null; applicationKey: string }) => void) {
  const { user } = useCurrentUser();
  const notify = useEffectEvent(onChange);
  useEffect(() => notify({ user, applicationKey: EnvironmentConfig.applicationKey }), [user]);
}

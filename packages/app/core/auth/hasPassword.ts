import type { AuthUser } from './types';

/** Whether the user can sign in with a password. An account that only has Twitter or Apple has none to ask for. */
export const hasPassword = (user: Pick<AuthUser, 'providers'> | null) =>
  Boolean(user?.providers?.some(({ providerId }) => providerId === 'password'));

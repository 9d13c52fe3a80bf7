import type { AuthUser } from '~/core/auth/types';

/** Whether the account can be opened with a password; with Twitter or Apple alone there is none to ask for. */
export const hasPassword = (user: Pick<AuthUser, 'providers'> | null) =>
  Boolean(user?.providers?.some(({ providerId }) => providerId === 'password'));

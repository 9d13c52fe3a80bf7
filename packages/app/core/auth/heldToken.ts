import type { User } from 'firebase/auth';

/** The ID token that the SDK holds, what it says, and when it ends by the clock of this device. */
export function readHeldToken(user: User) {
  const { stsTokenManager } = user.toJSON() as { stsTokenManager: { accessToken: string; expirationTime: number } };
  const [, claims = ''] = stsTokenManager.accessToken.split('.');
  return { ...stsTokenManager, claims: JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))) };
}

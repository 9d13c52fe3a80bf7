/*
 * Copies a Firebase user into a plain `AuthUser`; `introduction`, `scope` and `roles` aren't taken
 * from it and start empty.
 */
import type { User } from 'firebase/auth';
import type { AuthUser } from './types';

/**
 * Spares callers that hold a definite user the null check on the result.
 */
export function toAuthUser(user: User): AuthUser;
export function toAuthUser(user: User | null): AuthUser | null;
export function toAuthUser(user: User | null): AuthUser | null {
  if (!user) return null;
  return {
    uid: user.uid,
    email: user.email,
    emailVerified: user.emailVerified,
    displayName: user.displayName ?? '',
    avatarUrl: user.photoURL,
    phoneNumber: user.phoneNumber,
    providers: user.providerData?.map(({ displayName, providerId }) => ({
      displayName: displayName || null,
      providerId: providerId || null,
    })),
    introduction: '',
    scope: {},
    roles: [],
  };
}

export type SignInProviderId = 'password' | 'twitter.com' | 'apple.com';

export interface AuthUser {
  uid: string;
  email: string | null;
  emailVerified: boolean;
  displayName: string;
  avatarUrl: string | null;
  phoneNumber: string | null;
  /** One for each way to sign in. */
  providers?: { displayName: string | null; providerId: SignInProviderId | (string & {}) | null }[];
  introduction: string;
  scope: Record<string, never>;
  roles: never[];
}

export interface UserClaims {
  /** Roles by organization. */
  orgs?: Record<string, { artist?: boolean } | undefined>;
}

export interface SocialSignInResult {
  providerId: 'twitter' | 'apple';
  user: AuthUser;
  /** For the server, which then acts on Twitter for the user. */
  credential: { oauthToken?: string; oauthTokenSecret?: string } | null;
}

/** What comes back when the page had left for the provider. */
export interface SocialRedirectResult extends SocialSignInResult {
  /** The first profile of a new account; a known fan has made one here. */
  additionalUserInfo: null | { accountId: string; displayName: string; introduction: string; profileUrl: string };
}

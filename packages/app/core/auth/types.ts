type SignInProviderId = 'password' | 'twitter.com' | 'apple.com';

export interface AuthUser {
  uid: string;
  email: string | null;
  emailVerified: boolean;
  displayName: string;
  avatarUrl: string | null;
  phoneNumber: string | null;
  /** The ways in which this account can sign in. */
  providers?: { displayName: string | null; providerId: SignInProviderId | (string & {}) | null }[];
  introduction: string;
  scope: Record<string, never>;
  roles: never[];
}

export interface UserClaims {
  /** Roles by organization. */
  orgs?: Record<string, { artist?: boolean } | undefined>;
  /** Proves to the support chat who the user is. */
  supportChatToken?: string;
}

export interface SocialSignInResult {
  providerId: 'twitter' | 'apple';
  user: AuthUser;
  /** With it the server can post on Twitter for the user. */
  credential: { oauthToken?: string; oauthTokenSecret?: string } | null;
}

/** The result of a social sign-in by redirect. */
export interface SocialRedirectResult extends SocialSignInResult {
  /** The provider's profile, to fill in a new account; null when the account existed before. */
  additionalUserInfo: null | { accountId: string; displayName: string; introduction: string; profileUrl: string };
}

import { EnvironmentConfig } from './EnvironmentConfig';

/** The defaults, unless a tenant's row below says otherwise. */
const defaults = {
  /** Artists sign up by themselves, and their dashboard shows them the first steps. */
  artistsSignUp: false,
  /** Accounts can be joined with one at Apple or Twitter, and artists' posts appear on Twitter too. */
  socialAccounts: true,
  /** Twitter's button among those for signing in. */
  signInWithTwitter: true,
  /** A tab with step missions beside an artist's missions. Builds that aren't for production always have it. */
  stepMissions: false,
  /** The application key under which the iOS store sells memberships; empty: the tenant's own. */
  soldOnIosAs: '',
};

/** By the `applicationKey` of a tenant's manifest. */
const tenants: Record<string, Partial<typeof defaults> | undefined> = {
  morvel: { artistsSignUp: true },
  tembrik: { artistsSignUp: true },
  nolva: { socialAccounts: false, stepMissions: true },
  qvz: { signInWithTwitter: false },
  vesk: { soldOnIosAs: 'morvel' },
  sablewendrutide: { soldOnIosAs: 'morvel' },
};

/** What differs between tenants and is neither a module nor a setting. */
export const tenantSwitches = { ...defaults, ...tenants[EnvironmentConfig.applicationKey] };

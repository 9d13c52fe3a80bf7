import type { PreferencesStore } from '../cache/PersistentStorageAdapter';
import type { GetAccessToken } from './answer';

/** What the GraphQL client needs from the application, passed in at start-up: `data` doesn't import the session's code. */
export interface SessionAccess {
  /** Called for every request. */
  getAccessToken: GetAccessToken;
  /** Called when the API refuses a request's token. */
  onTokenRefused?: () => void;
  /** The device's key-value store, which keeps the cache for the next start. */
  preferences: PreferencesStore;
}

let access: SessionAccess | undefined;

/** Call it at start-up, before any screen loads data. */
export function setSessionAccess(given: SessionAccess) {
  access = given;
}

export function getSessionAccess(): SessionAccess {
  if (!access) throw new Error('The data layer has no access to the session yet.');
  return access;
}

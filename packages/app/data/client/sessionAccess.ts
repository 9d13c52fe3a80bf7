import type { PreferencesStore } from '../cache/PersistentStorageAdapter';
import type { GetAccessToken } from './answer';

/** What the client needs of the application around it. */
export interface SessionAccess {
  /** Asked for with every request. */
  getAccessToken: GetAccessToken;
  /** Called when the API refuses a request's token. */
  onTokenRefused?: () => void;
  /** The device's key-value store, where the cache is kept between two starts. */
  preferences: PreferencesStore;
}

let access: SessionAccess | undefined;

/** Call it at start-up, before any screen asks for data. */
export function setSessionAccess(given: SessionAccess) {
  access = given;
}

export function getSessionAccess(): SessionAccess {
  if (!access) throw new Error('The data layer has no access to the session yet.');
  return access;
}

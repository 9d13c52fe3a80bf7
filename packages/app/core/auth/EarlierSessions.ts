import { indexedDBLocalPersistence, type Persistence } from 'firebase/auth';
import { isSignInNoted } from './signInNote';

/** Private members of the SDK's classes that store the session. */
interface SessionStore {
  _isAvailable(): Promise<boolean>;
  _get(key: string): Promise<unknown>;
  _remove(key: string): Promise<void>;
}

/** How long the start waits for IndexedDB, which may never answer. */
const longestSearch = 3000;

let isLate = false;

/** Whether the start went on as a guest's because IndexedDB didn't answer in time. */
export const isSessionLate = () => isLate;

/**
 * The session is kept in local storage. In WebKit a page in the back/forward cache keeps its IndexedDB transactions open, and
 * the next page would wait for ever to learn who is signed in.
 * Earlier versions used IndexedDB. It is read only if somebody should be signed in and local storage has no session; the SDK
 * then moves what it finds.
 */
class EarlierSessionStore extends (indexedDBLocalPersistence as unknown as new () => SessionStore) {
  private isFound = false;

  override async _isAvailable() {
    return false;
  }

  override async _get(key: string) {
    if (!isSignInNoted()) return null;
    const timeout = new Promise<undefined>((resolve) => setTimeout(resolve, longestSearch));
    const session = await Promise.race([super._get(key), timeout]);
    isLate = session === undefined;
    this.isFound = Boolean(session);
    return session;
  }

  /** Not awaited: once the session is in local storage, it doesn't matter when this one goes. */
  override async _remove(key: string) {
    if (this.isFound) super._remove(key).catch(() => undefined);
  }
}

export const EarlierSessions = EarlierSessionStore as unknown as Persistence;

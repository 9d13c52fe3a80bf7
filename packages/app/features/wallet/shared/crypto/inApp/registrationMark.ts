import { makeVar } from '@apollo/client';

const storageName = 'inAppWalletFor';

function read() {
  try {
    return sessionStorage.getItem(storageName);
  } catch {
    return null;
  }
}

/**
 * The user who has just created a wallet in the application and wants it linked, or null. The service's session alone doesn't tell:
 * it may belong to a fan who used the phone before. In this tab, the mark survives the redirect to the service's page and back.
 */
export const activeMark = makeVar(read());

export const createMark = (userId: string, isArtist = false) => `${isArtist ? 'artist' : 'fan'} ${userId}`;

/** Call it before the redirect to the service. The mark isn't active yet, since there is no wallet to link. */
export function storeMark(mark: string) {
  try {
    sessionStorage.setItem(storageName, mark);
  } catch {
    // Without the mark, the user has to tap once more after coming back.
  }
}

/** Call it once the wallet exists: the screens then link it. */
export const activateMark = () => activeMark(read());

export function removeMark() {
  try {
    sessionStorage.removeItem(storageName);
  } catch {
    // There was none.
  }
  activeMark(null);
}

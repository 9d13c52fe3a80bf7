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
 * Says who has just made a wallet in the application, and wants it linked. The service's session alone doesn't: it may
 * be that of the fan who held the phone before. The mark outlives the way to the service's page and back, in this tab.
 */
export const shownMark = makeVar(read());

export const nameMark = (userId: string, isArtist = false) => `${isArtist ? 'artist' : 'fan'} ${userId}`;

/** Stored before the page leaves for the service. Not shown to the screens yet, since there is no wallet to link. */
export function leaveMark(mark: string) {
  try {
    sessionStorage.setItem(storageName, mark);
  } catch {
    // Without the mark, the user has to tap once more after coming back.
  }
}

/** To be called once the wallet is there: the screens then link it. */
export const showMark = () => shownMark(read());

export function removeMark() {
  try {
    sessionStorage.removeItem(storageName);
  } catch {
    // There was none.
  }
  shownMark(null);
}

import { useEffect, useState } from 'react';
import { messageRef } from '../messages/messageRef';
import { loadFirebase } from './loadFirebase';
import { getStoredUser } from './session';

interface TokenOptions {
  /** Fetches a new token even if the current one is still valid, as for the in-app wallet. */
  forceUpdateToken?: boolean;
}

/**
 * The ID token for a request of the signed-in user, null for a guest.
 * Rejects when there is a user but no token can be fetched: the request must fail then, not go out as a guest's.
 */
export async function requestAccessToken({ forceUpdateToken = false }: TokenOptions = {}): Promise<string | null> {
  const user = await getStoredUser();
  if (!user) return null;
  const { reloadUserInBackground } = await loadFirebase();
  const token = await user.getIdToken(forceUpdateToken);
  reloadUserInBackground(user).catch(() => undefined);
  return token;
}

/**
 * For callers that can do without a token: shows a failure, and returns null. Requests need `requestAccessToken`, which the data
 * client gets under the name `getAccessToken`.
 */
export async function getAccessToken(options?: TokenOptions): Promise<string | null> {
  try {
    return await requestAccessToken(options);
  } catch (error) {
    messageRef.current?.showError(error);
    return null;
  }
}

/** The token at the time when the component mounted. */
export function useAccessToken() {
  const [accessToken, setAccessToken] = useState<string | null>(null);
  useEffect(() => {
    void getAccessToken().then(setAccessToken);
  }, []);
  return { accessToken };
}

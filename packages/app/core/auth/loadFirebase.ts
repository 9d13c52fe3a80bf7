import { waitToRetry } from '~/data/client/retryDelay';

type Firebase = typeof import('./firebaseApp');

/** In milliseconds. */
const shortestPause = 3000;
const longestPause = 30_000;

let resolveLoaded: (firebase: Firebase) => void;
const loaded = new Promise<Firebase>((resolve) => {
  resolveLoaded = resolve;
});

/** Loads the Firebase SDK. It is a sixth of the application's script, so a guest's first page is rendered without it. */
export async function loadFirebase(): Promise<Firebase> {
  const firebase = await import('./firebaseApp');
  resolveLoaded(firebase);
  return firebase;
}

/** For callers that can't go on without the SDK: never rejects, but retries until the network is back. */
export function waitForFirebase(pause = shortestPause): Promise<Firebase> {
  loadFirebase().catch(async () => {
    do await waitToRetry(pause);
    while (document.visibilityState === 'hidden');
    void waitForFirebase(Math.min(pause * 2, longestPause));
  });
  return loaded;
}

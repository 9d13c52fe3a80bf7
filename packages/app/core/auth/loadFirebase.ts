import { waitToRetry } from '~/data/client/retryDelay';

type Firebase = typeof import('./firebaseApp');

/** In milliseconds. */
const minDelay = 3000;
const maxDelay = 30_000;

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
export function waitForFirebase(delay = minDelay): Promise<Firebase> {
  loadFirebase().catch(async () => {
    do await waitToRetry(delay);
    while (document.visibilityState === 'hidden');
    void waitForFirebase(Math.min(delay * 2, maxDelay));
  });
  return loaded;
}

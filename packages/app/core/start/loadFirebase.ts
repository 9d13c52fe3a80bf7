type Firebase = typeof import('./firebaseApp');

/** Milliseconds between two tries. */
const pause = 3000;

let welcome: (firebase: Firebase) => void;
const arrival = new Promise<Firebase>((resolve) => {
  welcome = resolve;
});

/** The identity service's SDK, a sixth of the application's script: a guest's first page is drawn without it. */
export async function loadFirebase(): Promise<Firebase> {
  const firebase = await import('./firebaseApp');
  welcome(firebase);
  return firebase;
}

/** For callers that can't go on without the SDK: never rejects, but tries until the network is back. */
export function waitForFirebase(): Promise<Firebase> {
  loadFirebase().catch(() => setTimeout(waitForFirebase, pause));
  return arrival;
}

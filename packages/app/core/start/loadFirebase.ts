type Firebase = typeof import('./firebaseApp');

/** Between two tries when the network gave nothing. */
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

/** The same for whoever can do nothing without it: never rejects, and asks until the network gives it. */
export function waitForFirebase(): Promise<Firebase> {
  loadFirebase().catch(() => setTimeout(waitForFirebase, pause));
  return arrival;
}

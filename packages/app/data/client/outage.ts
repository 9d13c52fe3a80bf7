import { connectionOr } from './connectionOr';

const longestPause = 30_000;
const longestRetryAfter = 300_000;
/** In a row. Fewer failures may be due to a bad line, on which a second try helps. */
const failuresOfOutage = 4;

let failures = 0;
let lastFailure = 0;
let quietUntil = 0;

/** Call it when a request that began at this time got no useful answer. */
export function noteFailure(begunAt: number) {
  // Without a connection, a failure says nothing about the server.
  if (!navigator.onLine) return;
  // Requests that were under way together fail together, and count as one failure.
  if (begunAt > lastFailure) failures += 1;
  lastFailure = performance.now();
  // A random pause, so that pages that lost the server at the same moment don't come back at the same moment.
  const pause = Math.min(1000 * 2 ** failures, longestPause) * (1 - Math.random() / 2);
  quietUntil = Math.max(quietUntil, lastFailure + pause);
}

/** The header has seconds or a date. */
export function noteRetryAfter({ headers }: Response) {
  const text = headers.get('retry-after') ?? '';
  const wait = Number(text) * 1000 || Date.parse(text) - Date.now() || 0;
  quietUntil = Math.max(quietUntil, performance.now() + Math.min(wait, longestRetryAfter));
}

export function noteGoodAnswer() {
  failures = 0;
  quietUntil = 0;
}

export const isServerDown = () => failures >= failuresOfOutage;

/**
 * Whether the application should ask the server nothing of its own accord: the server is in trouble, or nobody looks at the page.
 * Requests that follow from a tap are sent all the same.
 */
export const isQuietTime = () => document.visibilityState === 'hidden' || performance.now() < quietUntil;

/** Waits as `connectionOr` does, and then for the end of the quiet time. */
export async function calmOr(pause: number) {
  await connectionOr(pause);
  while (isQuietTime()) await connectionOr(1000);
}

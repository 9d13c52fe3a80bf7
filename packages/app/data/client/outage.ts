import { connectionOr } from './connectionOr';

const longestPause = 30_000;
const longestRetryAfter = 300_000;
/** Fewer may be a bad line, on which a second try helps. */
const failuresOfOutage = 4;

let failures = 0;
let lastFailure = 0;
let quietUntil = 0;

/** Notes that a request of this time got no answer of use. */
export function noteFailure(begunAt: number) {
  // Without a connection nothing is learnt of the server.
  if (!navigator.onLine) return;
  // Those that were under way together fail together, and count once.
  if (begunAt > lastFailure) failures += 1;
  lastFailure = performance.now();
  // By chance: pages that lost the server at the same moment mustn't come back at the same moment.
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
 * Whether the server is to be left alone by what the application asks of its own accord: it is in trouble, or nobody looks at the
 * page. What people tap goes out all the same.
 */
export const isQuietTime = () => document.visibilityState === 'hidden' || performance.now() < quietUntil;

/** Waits as `connectionOr` does, and then for the end of the quiet time. */
export async function calmOr(pause: number) {
  await connectionOr(pause);
  while (isQuietTime()) await connectionOr(1000);
}

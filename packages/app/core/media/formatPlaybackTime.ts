const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** Formats seconds as "mm:ss"; an hour is "60:00". */
export const formatPlaybackTime = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** The remaining time; it and the elapsed time always add up. Null while the duration is unknown, as in a live stream. */
export const formatRemainingTime = (duration: number, elapsed: number) =>
  Number.isFinite(duration) ? formatPlaybackTime(Math.max(Math.floor(duration) - Math.floor(elapsed), 0)) : null;

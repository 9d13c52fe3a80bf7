const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** Minutes and seconds. Hours are told in minutes. */
export const formatPlaybackTime = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** What is left, so that it and the elapsed time always add up. Null while nobody knows how long the media is. */
export const formatRemainingTime = (duration: number, elapsed: number) =>
  Number.isFinite(duration) ? formatPlaybackTime(Math.max(Math.floor(duration) - Math.floor(elapsed), 0)) : null;

/**
 * Turns seconds into a clock text: 5339 gives "01:28:59", and negative input counts as 0.
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "01:30:00" */
export function formatCountdown(seconds: number) {
  const left = Math.max(0, seconds);
  return [Math.floor(left / 3600), Math.floor(left / 60) % 60, left % 60].map(twoDigits).join(':');
}

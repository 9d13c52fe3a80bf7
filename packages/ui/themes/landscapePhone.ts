// A landscape window isn't enough: a keyboard or a split screen makes any window low. Only on a phone held sideways is the window
// wider than the screen's shorter side, which iPhones go on calling the width. `pointer` excludes computers, whose windows may be
// as small, above all when the page is zoomed.
const wideWindow = '(min-width: 501px) and (max-width: 896px) and (min-aspect-ratio: 13/9) and (pointer: coarse)';

/** Media query for a phone held sideways, on which the page is rotated to stay upright. */
export const landscapePhone = `${wideWindow} and (max-device-width: 500px), ${wideWindow} and (max-device-height: 500px)`;

/** Whether the page is rotated. Each call needs a new `MediaQueryList`: WebKit updates older ones only after `resize`. */
export const isLandscapePhone = () => !!globalThis.matchMedia?.(landscapePhone).matches;

/**
 * For elements that scroll along one axis. On a rotated page, Chrome takes a swipe for one along the other axis, and would scroll
 * nothing.
 */
export const landscapeScroll = { [`@media ${landscapePhone}`]: { overflow: 'auto' } } as const;

// A keyboard or a second application makes any window low. But only when a phone is held sideways, its window is wider than the
// shorter side of its screen. iPhones go on calling that side the width. A computer's window may be as small, above all when the page
// is enlarged.
const wideWindow = '(min-width: 501px) and (max-width: 896px) and (min-aspect-ratio: 13/9) and (pointer: coarse)';

/** A phone held sideways, on which the page is turned to stay upright, as a media query. */
export const landscapePhone = `${wideWindow} and (max-device-width: 500px), ${wideWindow} and (max-device-height: 500px)`;

const query = globalThis.matchMedia?.(landscapePhone);
export const isLandscapePhone = () => !!query?.matches;

/**
 * For what scrolls in one direction alone. On a turned page, Chrome takes a finger's direction for the other one, and would scroll
 * nothing.
 */
export const landscapeScroll = { [`@media ${landscapePhone}`]: { overflow: 'auto' } } as const;

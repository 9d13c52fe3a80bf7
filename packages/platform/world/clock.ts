let offset = 0;

/** The platform's time in milliseconds. Test control can move it; whatever begins or ends in the demo world depends on it. */
export const now = () => Date.now() + offset;

export const clockOffset = () => offset;

export function setClockOffset(milliseconds: number) {
  offset = milliseconds;
}

export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

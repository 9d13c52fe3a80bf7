let ahead = 0;

/** The platform's time in milliseconds. Test control can move it; everything that ends or begins goes by it. */
export const now = () => Date.now() + ahead;

export const clockOffset = () => ahead;

export function setClockOffset(milliseconds: number) {
  ahead = milliseconds;
}

export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

const metresPerKilometre = 1000;

/** Parses the field's text, in which the input mask fills empty positions with a special kind of space. */
export const parseRadiusKm = (text: string) => Number(text.replace(/[a-z\s]/g, ''));

/** Rounded, since kilometres times 1000 may be off by a fraction. */
export const toMetres = (text: string) => Math.round(parseRadiusKm(text) * metresPerKilometre);

/** The field's text for a stored radius. It has no "km", which distinguishes it from a typed one. */
export const toRadiusText = (metres: number | null | undefined) => (metres ? String(metres / metresPerKilometre) : '');

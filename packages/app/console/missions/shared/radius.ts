const metresPerKilometre = 1000;

/** Reads the field's text, in which empty places of the mask are a special kind of space. */
export const parseRadiusKm = (text: string) => Number(text.replace(/[a-z\s]/g, ''));

/** Rounded, since kilometres times 1000 may be off by a fraction. */
export const toMetres = (text: string) => Math.round(parseRadiusKm(text) * metresPerKilometre);

/** A stored radius is a text without "km", by which the field knows it from a typed one. */
export const toRadiusText = (metres: number | null | undefined) => (metres ? String(metres / metresPerKilometre) : '');

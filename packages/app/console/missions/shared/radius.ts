const metresPerKilometre = 1000;

/** Reads what a distance field shows; its empty places are blanks of their own. */
export const parseRadiusKm = (text: string) => Number(text.replace(/[a-z\s]/g, ''));

/** In whole metres, which kilometres times 1000 often aren't. */
export const toMetres = (text: string) => Math.round(parseRadiusKm(text) * metresPerKilometre);

/** Kilometres without their unit: no typed text is like that. */
export const toRadiusText = (metres: number | null | undefined) => (metres ? String(metres / metresPerKilometre) : '');

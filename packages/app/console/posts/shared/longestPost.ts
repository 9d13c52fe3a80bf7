/** In characters. */
export const longestPost = 10_000;

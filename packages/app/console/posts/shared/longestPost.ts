/** In letters. */
export const longestPost = 10_000;

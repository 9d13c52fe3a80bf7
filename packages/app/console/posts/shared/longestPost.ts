/** The maximum length of a post, in characters. */
export const longestPost = 10_000;

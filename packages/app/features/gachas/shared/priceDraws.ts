/** What draws cost together, in points. `price` is that of one, and missing where points don't count. */
export const priceDraws = (price: number | null | undefined, count: number) => (price ?? 0) * count;

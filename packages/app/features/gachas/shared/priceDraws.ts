/** The total price of some draws, in points. `price` is that of one, and missing if the gacha takes only tickets. */
export const priceDraws = (price: number | null | undefined, count: number) => (price ?? 0) * count;

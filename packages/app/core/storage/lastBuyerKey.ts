/** Stores in `localStorage` who bought last on this phone. No sign-out removes it, since the purchase may still be pending. */
export const lastBuyerKey = 'lastBuyer';

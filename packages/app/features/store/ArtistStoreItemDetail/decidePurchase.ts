import { SalesStatus } from '~/data/types/schema.generated';

interface ItemOnSale {
  isPublished?: boolean | null;
  price?: number | null;
  salesStatus?: SalesStatus | null;
  /** 0 or nothing: without limit. */
  issuedNumber?: number | null;
  purchasedNumber?: number | null;
  purchaseLimitByUser?: number | null;
  purchasedByPointNumber?: number | null;
  nft?: { chains?: readonly unknown[] | null } | null;
  /** Until when the delivery of goods can be asked for. */
  receptionPeriod?: { endedAt?: number | null } | null;
}

/** Copies at a time, of an item without a limit. */
const maxAtOnce = 10;

/** How many copies the fan may buy now. Their points don't matter: a fan with too few is offered more. */
export function countPurchasable(item: ItemOnSale) {
  const { issuedNumber, purchasedNumber, purchaseLimitByUser, purchasedByPointNumber } = item;
  const allowed = purchaseLimitByUser ? purchaseLimitByUser - (purchasedByPointNumber ?? 0) : maxAtOnce;
  const left = issuedNumber ? issuedNumber - (purchasedNumber ?? 0) : allowed;
  return Math.max(0, Math.min(allowed, left));
}

/** Whether the fan has too few points for so many copies. */
export const lacksPoints = (price: number, count: number, points: number) => price * count > points;

/**
 * The label of a store item's button, and whether it is enabled. Null if the item isn't for sale. A pending purchase, whose answer
 * got lost, may have taken the last copies: the fan can confirm it again.
 */
export function decidePurchase(item: ItemOnSale, isWalletMissing: boolean, isPending?: boolean) {
  const { issuedNumber, purchaseLimitByUser } = item;
  const isPaid = !!item.price;
  // An item that costs nothing has the price 0; an item that was never for sale has none.
  if (item.salesStatus === SalesStatus.Stopped || typeof item.price !== 'number') return null;
  if ((item.receptionPeriod?.endedAt ?? Infinity) < Date.now()) return null;
  if (item.nft?.chains && isWalletMissing) return { label: 'openPurchase', isEnabled: false } as const;
  if (purchaseLimitByUser && purchaseLimitByUser <= (item.purchasedByPointNumber ?? 0)) {
    return { label: isPaid ? 'purchased' : 'earned', isEnabled: false } as const;
  }
  const isSoldOut = !!issuedNumber && issuedNumber <= (item.purchasedNumber ?? 0);
  if (isSoldOut && !isPending) return { label: 'soldOut', isEnabled: false } as const;
  // An unpublished item can't be bought: only its artist and its owners see it.
  return { label: isPaid ? 'openPurchase' : 'openAcquire', isEnabled: item.isPublished !== false } as const;
}

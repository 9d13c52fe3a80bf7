import { day, now } from './clock.ts';
import { beginCollections } from './collections.ts';
import { type Item, itemOrders, items, type Serial, serials } from './items.ts';
import { newId } from './store.ts';

const ticketTerms = { halfyear: 182 * day, oneyear: 365 * day };

/** When a copy that is obtained now expires; null: never. */
const expiryOf = ({ ticket }: Item) => (ticket?.expirationTerm ? now() + ticketTerms[ticket.expirationTerm] : null);

/** Gives a copy to a fan, and updates the fan's history and collections. A `price`, even 0, says that the store sold it. */
export function takeSerial(userId: string, serialId: string, price?: number): Serial {
  const { itemId } = serials.patch(serialId, { ownerId: userId, obtainedAt: now() });
  itemOrders.put({ id: newId(), userId, itemId, price: price ?? 0, isPurchase: price !== undefined, createdAt: now() });
  beginCollections(userId, itemId, now());
  return serials.get(serialId) as Serial;
}

/** Gives a fan new copies of an item. Refuses nothing: the callers check the rules. */
export function giveItem(userId: string, itemId: string, count = 1, price?: number): Serial[] {
  const item = items.get(itemId);
  if (!item) throw new Error(`There is no item "${itemId}".`);
  const highest = Math.max(0, ...serials.where((each) => each.itemId === itemId).map(({ serialNumber }) => serialNumber));
  return Array.from({ length: count }, (_, index) => {
    const id = newId();
    serials.put({
      id,
      itemId,
      serialNumber: highest + 1 + index,
      ownerId: null,
      obtainedAt: null,
      isProtected: false,
      usedAt: null,
      expiredAt: expiryOf(item),
    });
    return takeSerial(userId, id, price);
  });
}

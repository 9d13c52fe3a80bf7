import { holdingsOf, items, type Serial, serials } from './items.ts';
import { onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

export interface Address {
  postalCode: string;
  prefecture: string;
  city: string;
  line1: string;
  line2: string;
}

/** Whom and where a fan's parcels go to. Its id is the fan's. */
export interface DeliveryContact extends Row {
  fullName: string;
  phoneNumber: string;
  address: Address;
}

/** Goods that somebody has asked for. Its id is that of the copy, which may go to others afterwards; the goods don't. */
export interface AppliedDelivery extends Row {
  userId: string;
  itemId: string;
  status: 'arranging' | 'shipped';
  appliedAt: number;
  /** As it was then; null once the fan has left. */
  deliveryInfo: Omit<DeliveryContact, 'id'> | null;
}

export const deliveryContacts = table<DeliveryContact>('DeliveryContact');
export const appliedDeliveries = table<AppliedDelivery>('DeliveryItem');

export const isMerch = ({ itemId }: Serial) => items.get(itemId)?.type === 'merch';

/** The copies whose goods a fan can still ask for. Whoever holds a copy has its delivery, however it came to them. */
export const unappliedCopies = (userId: string) =>
  holdingsOf(userId)
    .flatMap(([, copies]) => copies)
    .filter((copy) => isMerch(copy) && !appliedDeliveries.get(copy.id));

/** Makes the goods of a copy the fan's who holds it. Refuses nothing: the callers know the rules. */
export function applyForDelivery(serialId: string, { id: userId, ...deliveryInfo }: DeliveryContact, appliedAt: number) {
  const { itemId } = serials.get(serialId) as Serial;
  return appliedDeliveries.put({ id: serialId, userId, itemId, status: 'arranging', appliedAt, deliveryInfo });
}

onAccountDeleted((userId) => {
  deliveryContacts.delete(userId);
  // The record itself stays: whoever holds the copy now can't have its goods sent again.
  for (const { id } of appliedDeliveries.where((each) => each.userId === userId))
    appliedDeliveries.patch(id, { deliveryInfo: null });
});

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

/** The recipient and address of a fan's parcels. Its id is the fan's. */
export interface DeliveryContact extends Row {
  fullName: string;
  phoneNumber: string;
  address: Address;
}

/** Goods whose delivery a fan has requested. Its id is the copy's, which can't be traded any more. */
export interface AppliedDelivery extends Row {
  userId: string;
  itemId: string;
  status: 'arranging' | 'shipped';
  appliedAt: number;
  /** The contact as it was then. */
  deliveryInfo: Omit<DeliveryContact, 'id'>;
}

export const deliveryContacts = table<DeliveryContact>('DeliveryContact');
export const appliedDeliveries = table<AppliedDelivery>('DeliveryItem');

export const isMerch = ({ itemId }: Serial) => items.get(itemId)?.type === 'merch';

/** The copies whose delivery a fan can still request. The right to it passes on with the copy. */
export const unappliedCopies = (userId: string) =>
  holdingsOf(userId)
    .flatMap(([, copies]) => copies)
    .filter((copy) => isMerch(copy) && !appliedDeliveries.get(copy.id));

/** Requests the delivery of a copy's goods to its owner. Refuses nothing: the callers check the rules. */
export function applyForDelivery(serialId: string, { id: userId, ...deliveryInfo }: DeliveryContact, appliedAt: number) {
  const { itemId } = serials.get(serialId) as Serial;
  return appliedDeliveries.put({ id: serialId, userId, itemId, status: 'arranging', appliedAt, deliveryInfo });
}

onAccountDeleted((userId) => {
  deliveryContacts.delete(userId);
  for (const { id } of appliedDeliveries.where((each) => each.userId === userId)) appliedDeliveries.delete(id);
});

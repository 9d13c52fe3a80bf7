/*
 * Handles the delivery of merchandise, from registering an address to applying and tracking. A
 * copy is listed as unapplied, computed from its serial, until its owner applies; after that a
 * stored delivery takes its place. Applying needs a registered contact, which
 * `updateUserDeliveryInfo` saves once all its fields pass. Both kinds of rows share one shape, so
 * that a single list can filter and sort them.
 */
import { minute, now } from '../world/clock.ts';
import {
  type Address,
  type AppliedDelivery,
  appliedDeliveries,
  applyForDelivery,
  type DeliveryContact,
  deliveryContacts,
  isMerch,
  unappliedCopies,
} from '../world/deliveries.ts';
import { items, type Serial, serials } from '../world/items.ts';
import type { User } from '../world/people.ts';
import { type Resolvers, viewer, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { personal } from './personal.ts';
import { type FieldError, invalidInput, type LocalizedText, notFound, Refusal } from './refusal.ts';

type Delivery = AppliedDelivery | ReturnType<typeof unapplied>;

/**
 * Has no `appliedAt` key, and the sorting in `deliveryItems` relies on this to tell the two kinds
 * apart.
 */
const unapplied = ({ id, itemId, obtainedAt }: Serial) => ({
  __typename: 'DeliveryItem',
  id,
  itemId,
  status: 'unapplied' as const,
  obtainedAt,
  deliveryInfo: null,
});

/** Fans track their goods in the list of those being arranged, so it also has the ones that have been shipped. */
const matchesFilter = ({ status }: Delivery, filter: Delivery['status'][] | null | undefined) =>
  !filter || filter.includes(status) || (status === 'shipped' && filter.includes('arranging'));

const refuse = (errorCode: string, text: LocalizedText) => new Refusal(text, { errorCode });

/**
 * Unknown copies, other people's and those that aren't merchandise get the same answer. An earlier
 * application is checked before the deadline, so its message stays the same after the deadline has
 * passed.
 */
function assertAppliable(id: string, userId: string) {
  const copy = serials.get(id);
  if (!copy || copy.ownerId !== userId || !isMerch(copy)) throw notFound();
  if (appliedDeliveries.get(id)) {
    throw refuse('DELIVERY_ALREADY_APPLIED', {
      ja: 'この商品はすでに申請されています。',
      en: 'This product has already been applied for.',
    });
  }
  // An item without a reception period has no deadline. With one at 12:30:00, applying still works
  // at 12:30:59 and is refused from 12:31:00.
  const { endedAt } = items.get(copy.itemId)?.receptionPeriod ?? {};
  // Deadlines are shown without seconds, so the whole minute counts.
  if (endedAt && Math.floor(endedAt / minute) < Math.floor(now() / minute)) {
    throw refuse('DELIVERY_CLOSED', {
      ja: 'この商品の申請期限は過ぎています。',
      en: 'The deadline for this product has passed.',
    });
  }
}

/**
 * The keys must match the names that `findFieldErrors` builds. A field that isn't listed here is
 * not checked at all.
 */
const maxLengths = {
  phoneNumber: 15,
  fullName: 50,
  'address.postalCode': 10,
  'address.prefecture': 150,
  'address.city': 150,
  'address.line1': 150,
  'address.line2': 150,
};

/**
 * Flattens the address into dotted names, such as `address.city`, so that one loop covers every
 * field. Each field yields one error at most, in the order of `maxLengths`.
 */
function findFieldErrors({ address, ...person }: Omit<DeliveryContact, 'id'>): FieldError[] {
  const texts: Record<string, string> = {
    ...person,
    ...Object.fromEntries(Object.entries(address).map(([name, text]) => [`address.${name}`, text])),
  };
  return Object.entries(maxLengths).flatMap(([field, limit]): FieldError[] => {
    const text = texts[field] ?? '';
    if (text.length > limit) {
      const message = { ja: `${limit}文字以内で入力してください。`, en: `Please enter at most ${limit} characters.` };
      return [{ field, type: 'string.max', message }];
    }
    // The second address line may stay blank; the others need at least one character that isn't
    // white space.
    if (field === 'address.line2' || /\S/.test(text)) return [];
    return [{ field, type: 'string.empty', message: { ja: '入力してください。', en: 'Please fill this in.' } }];
  });
}

export const deliveryResolvers: Resolvers = {
  Query: {
    deliveryItems(
      _: unknown,
      { pageInput, statusFilter }: { pageInput?: PageInput; statusFilter?: Delivery['status'][] | null },
      context,
    ) {
      const userId = viewerId(context);
      const rows: Delivery[] = [
        ...appliedDeliveries.where((each) => each.userId === userId),
        ...unappliedCopies(userId).map(unapplied),
      ];
      // Applied deliveries sort by when they were applied for, the others by when the copy was
      // obtained. Without a date a row counts as 0.
      return page(
        rows.filter((delivery) => matchesFilter(delivery, statusFilter)),
        pageInput,
        { by: (delivery) => ('appliedAt' in delivery ? delivery.appliedAt : delivery.obtainedAt) ?? 0 },
      );
    },
  },

  User: {
    fullName: personal(({ id }) => deliveryContacts.get(id)?.fullName),
    // Guests and other users get null.
    phoneNumber: ({ id }: User, _: unknown, { account }) =>
      id === account?.id ? (deliveryContacts.get(id)?.phoneNumber ?? null) : null,
    address: personal(({ id }) => deliveryContacts.get(id)?.address),
  },

  DeliveryItem: {
    item: ({ itemId }: Delivery) => items.get(itemId),
    // A delivery has the id of the copy it is for, so the same id finds the serial.
    itemSerial: ({ id }: Delivery) => serials.get(id),
  },

  Mutation: {
    applyMerchItemDelivery(_: unknown, { ids }: { ids: string[] }, context) {
      const userId = viewerId(context);
      const contact = deliveryContacts.get(userId);
      // Comes before any copy is looked at, so a fan without an address gets this error whatever
      // the ids are.
      if (!contact) {
        throw refuse('NO_DELIVERY_ADDRESS', {
          ja: '配送先住所が登録されていません。',
          en: 'You have not registered a delivery address.',
        });
      }
      return ids.map((id) => {
        assertAppliable(id, userId);
        return applyForDelivery(id, contact, now());
      });
    },

    updateUserDeliveryInfo(
      _: unknown,
      { inputs: { fullName, phoneNumber, address } }: { inputs: { fullName: string; phoneNumber: string; address: Address } },
      context,
    ) {
      const user = viewer(context);
      // Splitting off the first error proves that there is one, and the rest go along, so a form
      // can mark all its wrong fields at once.
      const [first, ...others] = findFieldErrors({ fullName, phoneNumber, address });
      if (first) throw invalidInput(first, ...others);
      // Stored under the user's own id, which is how the fields of `User` and the application find
      // it.
      deliveryContacts.put({ id: user.id, fullName, phoneNumber, address: { ...address } });
      return user;
    },
  },
};

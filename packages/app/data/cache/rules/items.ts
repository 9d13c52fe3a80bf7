/*
 * Derives what an item or ticket shows from its stored fields, and keeps lists of items,
 * deliveries and holdings right after mutations. Several merges find their records by an id in the
 * arguments, then copy over parts of the answer or take rows out. Holdings are handled apart: a
 * `portfolio` query that returns null evicts the holding's own record.
 */
import type { Reference } from '@apollo/client';
import { type ItemStatus, ItemType, SalesStatus } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { type Change, root } from '../Change';
import { holdingId } from '../cacheKeys';
import { isSameNode } from '../cursorPagination';
import { amount, type CacheRecord, date, dateAndTime, type LocalField } from '../localFields';
import { removeFromCollection } from './collections';

/**
 * A front thumbnail with its own `drm` decides alone, whether encrypted or not. Otherwise the type
 * picks the file: an avatar's voice, a wallpaper's audio, or else the main resource.
 */
const isDrm: LocalField = ({ get }) => {
  const isEncrypted = (media: CacheRecord) => get('encryptingStatus', get<CacheRecord>('drm', media)) === 'encrypted';
  const front = get<CacheRecord>('front', get<CacheRecord>('thumbnail'));
  if (get('drm', front)) return isEncrypted(front);
  const type = get('type');
  if (type === ItemType.Avatar) return isEncrypted(get<CacheRecord>('voiceResource', get<CacheRecord>('avatarResources')));
  if (type === ItemType.Wallpaper) return isEncrypted(get<CacheRecord>('audioResource', get<CacheRecord>('wallpaperResources')));
  return isEncrypted(get<CacheRecord>('resource'));
};

/** Items, what fans own of them, and what is sent to their homes. */
export const items: CacheRules = {
  fields: {
    DeliveryItem: { formattedAppliedAt: dateAndTime('appliedAt') },
    Item: {
      formattedPrice: amount('price'),
      status: ({ get, hasPassed }): ItemStatus => {
        // The order of the checks ranks the states: an unpublished item is private even if its
        // sale has stopped or its deadline has passed.
        if (!get('isPublished')) return 'private';
        if (get('salesStatus') !== SalesStatus.Active) return 'pause';
        const deadline = get<number>('endedAt', get<CacheRecord>('receptionPeriod'));
        // Without a deadline the item stays on sale.
        return deadline && hasPassed(deadline) ? 'expired' : 'sale';
      },
      isDrm,
    },
    ItemOrder: { formattedCreatedAt: dateAndTime('createdAt') },
    ItemSerial: {
      formattedCreatedAt: date('createdAt'),
      formattedObtainedDate: date('obtainedDate'),
      formattedObtainedDateTime: dateAndTime('obtainedDate'),
    },
    NftToken: { formattedCreatedAt: date('createdAt') },
    TicketStatus: {
      formattedExpiredAt: dateAndTime('expiredAt'),
      formattedUsedAt: dateAndTime('usedAt'),
      canUseTicket: ({ get, hasPassed }) => {
        const end = get<number>('expiredAt');
        // No expiry means the ticket lasts until it is used.
        return !get('isUsed') && !(end && hasPassed(end));
      },
    },
    UserItemSerial: { formattedObtainedDate: date('obtainedDate'), formattedObtainedDateTime: dateAndTime('obtainedDate') },
  },
  policies: {
    Query: {
      fields: {
        portfolio: {
          // When the fan no longer holds the item, its row leaves every list.
          merge(_stored, holding: Reference | null, { args, cache, readField }) {
            const viewer = readField<Reference>('user', root);
            // Without `userId` the query is about the viewer; if that id is not known either,
            // nothing is evicted.
            const holderId = args?.userId ?? (viewer && readField<string>('id', viewer));
            // The id is made from both item and fan, so other fans' holdings of the same item
            // stay.
            if (!holding && holderId) cache.evict({ id: holdingId(args?.id, holderId) });
            return holding;
          },
        },
      },
    },
  },
  merges: {
    applyMerchItemDelivery: (change: Change) => {
      // This mutation answers with a list of deliveries, so the result is an array rather than one
      // reference.
      const applied = change.result as unknown as Reference[];
      change.removeRow(root, 'deliveryItems', { isSame: (node) => applied.some((item) => isSameNode(item, node)) });
    },
    artistRemoveItem: (change: Change<{ id?: string }>) => {
      const item = change.record('Item', change.args.id);
      // Its rows are taken out first: an order that names the item may bring the record back, and the rows with it.
      removeFromCollection(change, change.read<Reference>('collection', item), item);
      // The `!!item` check keeps rows from matching when no record was found.
      change.removeRow(root, 'artistItems', { isSame: (node) => !!item && isSameNode(item, node) });
      change.remove(item);
    },
    createAcceptedItem: (change: Change) => change.prepend(root, 'artistItems'),
    mintItemNft: (change: Change<{ inputs?: { serialId?: string } }>) => {
      const ownedSerial = change.record('UserItemSerial', change.args.inputs?.serialId);
      // The answer is the token, not the serial that holds it, so the link has to be set here.
      change.update(ownedSerial, 'nftToken', () => change.result);
    },
    useTicket: (change: Change<{ inputs?: { serialId?: string } }>) => {
      const { serialId } = change.args.inputs ?? {};
      const ownedSerial = change.record('UserItemSerial', serialId);
      change.update(ownedSerial, 'isUsed', () => true);
      change.update(ownedSerial, 'obtainedDate', () => change.read('obtainedDate'));
      // The same id names a second record, the `Serial`, which holds the ticket's status.
      change.update(change.record('Serial', serialId), 'ticketStatus', () => change.read('ticketStatus'));
    },
  },
};

/*
 * Answers everything about items and the copies fans hold: reading items, files and portfolios,
 * claiming codes, using tickets and setting a profile. What a viewer gets depends on three
 * separate questions: whether the item can be found, whether its files may be opened, and whether
 * another fan's holdings are shown. Stored copies are turned into records by a few shared helpers,
 * so a copy looks the same wherever it appears. Mutations check ownership first and change the
 * stores last, and later queries read from those same stores.
 */
import { picture } from '../storage/service.ts';
import { now } from '../world/clock.ts';
import type { CustomProfile, Item, ItemOrder, ItemType, Media, Serial } from '../world/items.ts';
import {
  customProfiles,
  holdingNotes,
  holdingsOf,
  isExpired,
  isReleased,
  isSetInProfile,
  itemOrders,
  items,
  rarityNames,
  serials,
  serialsOf,
  showsItems,
} from '../world/items.ts';
import { isNft, nftTokens, tokenIdOf } from '../world/nftTokens.ts';
import { takeSerial } from '../world/obtaining.ts';
import { artists, type User, users } from '../world/people.ts';
import { isBound, isKeptFromTrades } from '../world/trades.ts';
import { createCommentResolvers } from './comments.ts';
import { type Context, type Resolvers, viewer, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { type LocalizedText, notFound, Refusal } from './refusal.ts';

const refuse = (errorCode: string, text: LocalizedText) => new Refusal(text, { errorCode });

const rarityIcons = {
  common: '/storage/apps/common/images/rarity/RarityOne.svg',
  rare: '/storage/apps/common/images/rarity/RarityTwo.svg',
  superrare: '/storage/apps/common/images/rarity/RarityThree.svg',
};

export const formatSerialNumber = (serialNumber: number) => `#${serialNumber}`;

/** The whole file, for those who may open it. */
function resource(media: Media | null | undefined, origin: string) {
  if (!media) return null;
  // Stream paths are stored without a host, so the origin of the request is put in front. A
  // missing path stays null instead of becoming the bare origin.
  const toUrl = (path: string | undefined) => (path ? origin + path : null);
  return {
    ...picture(media.uri),
    compressedUri: media.uri,
    dashUri: toUrl(media.dashUri),
    hlsUri: toUrl(media.hlsUri),
    drm: media.licence ? { encryptingStatus: 'encrypted' } : null,
  };
}

/** An image as others see it in a profile: only in its smaller sizes, since the original is for owners. */
function preview(media: Media) {
  // Falls back to an empty object because `picture` can give nothing, in which case both sizes are
  // undefined.
  const { uri, mediumUri, smallUri } = picture(media.uri) ?? {};
  // Without a smaller copy, `picture` gives the original.
  const unlessOriginal = (size: string | undefined) => (size === uri ? null : size);
  return { mediumUri: unlessOriginal(mediumUri), smallUri: unlessOriginal(smallUri) };
}

/** Only owners and the artist can open paid files. */
const mayOpen = ({ id, artistId }: Item, { account }: Context) =>
  account?.id === artistId || serialsOf(account?.id, id).length > 0;

/**
 * A ticket counts as used once `usedAt` is set, so no separate flag has to be kept in step with
 * it.
 */
const ticketStatus = ({ usedAt, expiredAt }: Serial) => ({ usedAt, expiredAt, isUsed: usedAt !== null });

/** A copy as anyone who scans its code sees it. The owned copy contains the same record, so the client's cache updates both. */
const serialRecord = (serial: Serial) => ({
  id: serial.id,
  ticketStatus: ticketStatus(serial),
  authentication: { authenticatedAt: serial.obtainedAt, expiredAt: null },
  createdAt: serial.obtainedAt,
  updatedAt: serial.usedAt ?? serial.obtainedAt,
});

/**
 * `isProtected` combines two sources, the flag on the copy and `isBound`, so it can be true
 * without the stored flag. Code that needs the flag alone has to read the copy itself, as
 * `assertSettable` does.
 */
const ownedSerial = (serial: Serial) => ({
  id: serial.id,
  serialId: serial.id,
  itemId: serial.itemId,
  formattedSerialNumber: formatSerialNumber(serial.serialNumber),
  isNft: isNft(serial.id),
  isProtected: serial.isProtected || isBound(serial),
  isUsed: serial.usedAt !== null,
  obtainedDate: serial.obtainedAt,
  nftToken: nftTokens.get(serial.id),
  tokenId: tokenIdOf(serial),
  serial: serialRecord(serial),
});

/**
 * Needs at least one copy, since the maximum of an empty list is -Infinity. A copy without a date
 * counts as 0, the oldest possible.
 */
export const lastObtainedAt = (copies: readonly Serial[]) => Math.max(...copies.map(({ obtainedAt }) => obtainedAt ?? 0));

/** The copies of an item that a fan owns. Two owners' records have the same id, the item's; `user` tells them apart. */
export function userItem(userId: string, itemId: string) {
  const item = items.get(itemId);
  const copies = serialsOf(userId, itemId);
  // Owning nothing gives null rather than a record with the number 0, and callers pass that null
  // on.
  if (!item || !copies.length) return null;
  const isInProfile = isSetInProfile(userId, itemId);
  // `isUsed` needs all copies to be used: with one of two tickets spent it is still false. The two
  // protections are independent: one is the fan's own choice, the other follows from the item
  // being set in the profile.
  return {
    __typename: 'UserItem',
    id: itemId,
    user: users.get(userId),
    item,
    type: item.type,
    number: copies.length,
    createdAt: lastObtainedAt(copies),
    isUsed: copies.every(({ usedAt }) => usedAt !== null),
    isUserProtected: holdingNotes.get(`${userId}:${itemId}`)?.isUserProtected ?? false,
    isSystemProtected: isInProfile,
    serials: copies.map(ownedSerial),
  };
}

/**
 * Owners see their own items even while they hide them from others.
 */
const canSeeItemsOf = (ownerId: string, { account }: Context) => account?.id === ownerId || showsItems(ownerId);

/** Refuses an item that can't be set in the profile: not owned, or offered in a trade. */
function assertSettable(userId: string, itemId: string, type: ItemType) {
  const copies = serialsOf(userId, itemId);
  const item = items.get(itemId);
  // Artists need no copy of their own items.
  if (item?.type !== type || (!copies.length && item.artistId !== userId)) throw notFound();
  // A single protected copy is enough to refuse the item, even if the fan has others that are
  // free. This looks at the stored flag only.
  if (copies.some(({ isProtected }) => isProtected)) {
    throw refuse('ITEM_IN_TRADE', {
      ja: 'トレード中のアイテムは設定できません。',
      en: 'Items that are being traded cannot be set.',
    });
  }
}

/**
 * A fan who never saved a profile gets null, not an object with two empty places.
 */
const toCustomProfile = (profile: CustomProfile | undefined) =>
  profile ? { avatarItem: items.get(profile.avatarItemId), wallpaperItem: items.get(profile.wallpaperItemId) } : null;

/** Finds an item for the viewer; an unpublished one only for its artist and its owners. */
function findItem(id: string, { account }: Context) {
  // Owning a copy outweighs everything else, so a fan can still read about an item that was
  // deleted. The artist sees an unpublished item but loses sight of a deleted one, unless they own
  // a copy.
  const item = items.get(id);
  if (!item) return null;
  const isOwner = serialsOf(account?.id, id).length > 0;
  return isReleased(item) || isOwner || (item.artistId === account?.id && !item.isDeleted) ? item : null;
}

/**
 * Built once from the item lookup above and then spread over the query, the item fields and the
 * mutations below.
 */
const itemComments = createCommentResolvers('Item', findItem);

export const itemResolvers: Resolvers = {
  Query: {
    /** A hidden item still opens with the code of a copy, which `QRcodeGetItem` sends as `serialId`. */
    item(_: unknown, { id }: { id: string }, context, { variableValues }) {
      // The code comes from the variables of the whole request, not from an argument of this
      // field, so it works only under the name `serialId`. It must belong to a copy of this very
      // item, or the normal lookup decides.
      const hasCode = serials.get(String(variableValues.serialId))?.itemId === id;
      return hasCode ? items.get(id) : findItem(id, context);
    },
    itemComment: itemComments.comment,
    portfolio: (_: unknown, { id, userId }: { id: string; userId?: string | null }, context) =>
      userItem(userId ?? viewerId(context), id),
    userItemOrders(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      const userId = viewerId(context);
      return page(
        itemOrders.where((order) => order.userId === userId),
        pageInput,
        { by: ({ createdAt }) => createdAt },
      );
    },
  },

  User: {
    customProfile: ({ id }: User) => toCustomProfile(customProfiles.get(id)),
    organizationPortfolios({ id }: User, { type, pageInput }: { type?: ItemType | null; pageInput?: PageInput }, context) {
      // Hidden holdings look like an empty portfolio, so the viewer gets no error that would tell
      // them apart.
      const holdings = canSeeItemsOf(id, context) ? holdingsOf(id) : [];
      // The rows carry just the id and the date, which is all that filtering and sorting need.
      const rows = holdings
        .filter(([itemId]) => !type || items.get(itemId)?.type === type)
        .map(([itemId, copies]) => ({ id: itemId, at: lastObtainedAt(copies) }));
      const { edges, pageInfo } = page(rows, pageInput, { by: ({ at }) => at });
      // The full records are built only for the page that is returned, since each one looks up the
      // item, its copies and the profile. The cursors are taken over unchanged.
      return { edges: edges.map(({ cursor, node }) => ({ cursor, node: userItem(id, node.id) })), pageInfo };
    },
  },

  Item: {
    ...itemComments.fields,
    // Owners and the artist get the original, others a preview without it. The voice has no
    // smaller version, so it is null for everybody else. An item without an avatar has no
    // resources at all.
    avatarResources: (item: Item, _: unknown, context) =>
      item.avatar && {
        avatarResource: mayOpen(item, context) ? resource(item.avatar.picture, context.origin) : preview(item.avatar.picture),
        voiceResource: mayOpen(item, context) ? resource(item.avatar.voice, context.origin) : null,
      },
    // The same rule as for avatars: others see a preview of the picture and no sound.
    wallpaperResources: (item: Item, _: unknown, context) =>
      item.wallpaper && {
        wallpaperResource: mayOpen(item, context)
          ? resource(item.wallpaper.picture, context.origin)
          : preview(item.wallpaper.picture),
        audioResource: mayOpen(item, context) ? resource(item.wallpaper.sound, context.origin) : null,
      },
    // There is no preview here, so this is null both for a viewer who may not open the file and
    // for an item that has none.
    resource: (item: Item, _: unknown, context) => (mayOpen(item, context) ? resource(item.resource, context.origin) : null),
    issuedArtist: ({ artistId }: Item) => artists.get(artistId),
    isPurchased: ({ id }: Item, _: unknown, { account }) => serialsOf(account?.id, id).length > 0,
    metadata: ({ ticket }: Item) => ({ ticket: ticket ?? null }),
    nft: ({ chains }: Item) => ({ chains: chains ?? null }),
    ogp: ({ front }: Item) => front && { uri: front, rectUri: front },
    ownedCount: ({ id }: Item, _: unknown, { account }) => serialsOf(account?.id, id).length,
    rarity: ({ rarityId }: Item) => rarityId && { id: rarityId, name: rarityNames[rarityId] },
    rarityIconImage: ({ rarityId }: Item) => rarityId && picture(rarityIcons[rarityId]),
    thumbnail: ({ front, back }: Item) => ({ front: picture(front), back: picture(back) }),

    // Only the holder of its code can request an unclaimed copy: its id is the code, and no list contains it.
    serial({ id }: Item, { id: serialId }: { id: string }) {
      const serial = serials.get(serialId);
      // The copy must belong to the item it is asked from. A code of another item gives null like
      // an unknown one.
      return serial?.itemId === id ? serialRecord(serial) : null;
    },
    serials({ id }: Item, { pageInput }: { pageInput?: PageInput }) {
      // Leaves out the unclaimed copies, whose ids would let anyone claim them.
      const owned = serials.where(({ itemId, ownerId }) => itemId === id && ownerId !== null);
      return page(owned, pageInput, { by: ({ serialNumber }) => serialNumber, ascending: true });
    },
    tradableUsers({ id }: Item, { pageInput }: { pageInput?: PageInput }, { account }) {
      // The viewer is left out because nobody trades with themselves. Signed out there is no
      // account to compare, so this condition excludes nobody. The check for copies also keeps
      // `lastObtainedAt` below from getting an empty list.
      const owners = users
        .where((user) => user.id !== account?.id && serialsOf(user.id, id).length > 0 && !isKeptFromTrades(user.id, id))
        .map((user) => {
          // The id joins item and fan, so the same fan gets a different record for each item. `at`
          // is there for sorting the page.
          const copies = serialsOf(user.id, id);
          return {
            __typename: 'TradableUser',
            id: `${id}:${user.id}`,
            user,
            serials: copies.map(ownedSerial),
            at: lastObtainedAt(copies),
          };
        });
      return page(owners, pageInput, { by: ({ at }) => at });
    },
  },

  ItemSerial: {
    authentication: ({ obtainedAt }: Serial) => ({ authenticatedAt: obtainedAt }),
    createdAt: ({ obtainedAt }: Serial) => obtainedAt,
    formattedSerialNumber: ({ serialNumber }: Serial) => formatSerialNumber(serialNumber),
    isNft: ({ id }: Serial) => isNft(id),
    obtainedDate: ({ obtainedAt }: Serial) => obtainedAt,
    ticketStatus,
    // A copy changes when it is used, so before that the date it was obtained stands in.
    updatedAt: ({ usedAt, obtainedAt }: Serial) => usedAt ?? obtainedAt,
    user: ({ ownerId }: Serial) => users.get(ownerId),
  },

  ItemOrder: { item: ({ itemId }: ItemOrder) => items.get(itemId) },

  Mutation: {
    createItemComment: itemComments.create,
    deleteItemComment: itemComments.remove,
    likeItemComment: itemComments.like,
    unlikeItemComment: itemComments.unlike,
    obtainSerial(_: unknown, { itemId, serialId }: { itemId: string; serialId: string }, context) {
      const userId = viewerId(context);
      const serial = serials.get(serialId);
      // Covers both an unknown code and a code of another item, so the answer doesn't reveal that
      // the code exists elsewhere.
      if (serial?.itemId !== itemId) throw notFound();
      if (serial.ownerId) {
        throw refuse('SERIAL_ALREADY_OBTAINED', {
          ja: 'このアイテムはすでに獲得されています。',
          en: 'This item has already been claimed.',
        });
      }
      // Nothing is awaited between the check of the owner and this call. An await there would let
      // two fans pass the check with the same code.
      takeSerial(userId, serialId);
      return items.get(itemId);
    },

    protectUserItem(_: unknown, { inputs }: { inputs: { id: string; isUserProtected: boolean } }, context) {
      const userId = viewerId(context);
      // The note is kept per fan and item, not per copy, so at least one copy is required before
      // it is written.
      if (!serialsOf(userId, inputs.id).length) throw notFound();
      // The key must have the same form as in `userItem`, which reads the note back for the
      // answer.
      holdingNotes.put({ id: `${userId}:${inputs.id}`, isUserProtected: inputs.isUserProtected });
      return userItem(userId, inputs.id);
    },

    updateCustomProfile(
      _: unknown,
      { inputs }: { inputs?: { avatarItemId?: string | null; wallpaperItemId?: string | null } },
      context,
    ) {
      const user = viewer(context);
      // Later parts win: empty places, then the saved profile, then the input. With avatar a and
      // wallpaper w saved, an input of only a null avatar removes a and keeps w.
      const { avatarItemId, wallpaperItemId } = {
        avatarItemId: null,
        wallpaperItemId: null,
        ...customProfiles.get(user.id),
        ...inputs,
      };
      // Only items named in the input are checked. Clearing a place needs no ownership, and a
      // place taken over from the saved profile is not checked again.
      if (inputs?.avatarItemId) assertSettable(user.id, inputs.avatarItemId, 'avatar');
      if (inputs?.wallpaperItemId) assertSettable(user.id, inputs.wallpaperItemId, 'wallpaper');
      return { customProfile: toCustomProfile(customProfiles.put({ id: user.id, avatarItemId, wallpaperItemId })) };
    },

    useTicket(_: unknown, { inputs }: { inputs: { itemId: string; serialId: string } }, context) {
      const serial = serials.get(inputs.serialId);
      // An unknown copy, a wrong item and a copy of somebody else all get the same answer, so a
      // stranger can't find out which tickets exist.
      if (!serial || serial.itemId !== inputs.itemId || serial.ownerId !== viewerId(context)) throw notFound();
      // Copies of other items have a `usedAt` as well, so without this check they could be marked
      // as used.
      if (items.get(serial.itemId)?.type !== 'ticket') throw notFound();
      // Comes before the check of the expiry, so a ticket that was used and has since expired is
      // reported as used.
      if (serial.usedAt)
        throw refuse('TICKET_USED', { ja: 'このチケットは使用済みです。', en: 'This ticket has already been used.' });
      if (isExpired(serial)) {
        throw refuse('TICKET_EXPIRED', { ja: 'このチケットは有効期限が切れています。', en: 'This ticket has expired.' });
      }
      // Storing the time is what uses up the ticket: the check above refuses the next attempt
      // because of it.
      return serials.patch(serial.id, { usedAt: now() });
    },
  },
};

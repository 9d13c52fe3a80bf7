/*
 * Builds the records that the search goes through, afresh from the world's tables on each read, so
 * changes there show at once. Artists are ordered by their number of followers. Items are ordered
 * by publication, newest first, and the two price indexes sort that same list again. Each index
 * also names the fields that a query's words are compared with.
 */
import { picture } from '../storage/service.ts';
import { collections, isOpen, itemsOfCollection } from '../world/collections.ts';
import { countFollowers } from '../world/follows.ts';
import { isReleased, items } from '../world/items.ts';
import { artists } from '../world/people.ts';
import type { SearchRecord } from './filters.ts';

interface SearchIndex {
  /** All records in the index's order, from the same tables as the API's answers. */
  read: () => SearchRecord[];
  /** The fields in which the query's words are searched. */
  searchedFields: string[];
}

function readArtists(): SearchRecord[] {
  // Counted once for the whole list, not in each comparison. An artist without an entry counts as
  // having 0 followers.
  const followers = countFollowers();
  return artists
    .all()
    .sort((one, other) => (followers.get(other.id) ?? 0) - (followers.get(one.id) ?? 0))
    .map(({ id, organizationId, displayName, accountId, avatar }) => ({
      objectID: id,
      organizationId,
      displayName,
      accountId,
      avatar: picture(avatar),
    }));
}

/** Published items only, since a client may search without filters. */
const readItems = (): SearchRecord[] =>
  items
    .where(isReleased)
    .map((item) => ({
      objectID: item.id,
      title: item.title,
      type: item.type,
      price: item.price ?? null,
      issuedNumber: item.issuedNumber,
      purchasedNumber: item.purchasedNumber ?? 0,
      nft: item.chains ? { chains: item.chains } : null,
      thumbnail: { front: picture(item.front) },
      collectionNames: collections
        .where((collection) => isOpen(collection) && itemsOfCollection(collection.id).some(({ itemId }) => itemId === item.id))
        .map(({ title }) => title),
      issuedByArtistId: item.artistId,
      isPublished: item.isPublished,
      salesStatus: item.salesStatus ?? 'stopped',
      review: { status: 'accepted' },
      publishedAtTimestamp: item.publishedAt ?? item.createdAt,
    }))
    .sort((one, other) => other.publishedAtTimestamp - one.publishedAtTimestamp);

/**
 * The direction turns the difference around: for prices 300 and 500 it is -200 ascending, which
 * puts 300 first, and 200 descending, which puts 500 first. A null price counts as 0. The sort is
 * stable, so items of equal price stay newest first, and it only reorders the array that
 * `readItems` has just made.
 */
const byPrice = (direction: 1 | -1) => () =>
  readItems().sort((one, other) => direction * (Number(one.price) - Number(other.price)));

/**
 * Shared by the three item indexes, so a query finds the same items whatever their order.
 */
const searchedItemFields = ['title', 'collectionNames'];

/** The search indexes, by name without the environment's prefix ("prod_"). */
export const searchIndexes: Record<string, SearchIndex> = {
  organization_artists_replica_followerCount_desc: { read: readArtists, searchedFields: ['displayName', 'accountId'] },
  items: { read: readItems, searchedFields: searchedItemFields },
  items_replica_price_asc: { read: byPrice(1), searchedFields: searchedItemFields },
  items_replica_price_desc: { read: byPrice(-1), searchedFields: searchedItemFields },
};

import { picture } from '../storage/service.ts';
import { items } from '../world/items.ts';
import { artists } from '../world/people.ts';
import type { SearchRecord } from './filters.ts';

interface SearchIndex {
  /** All records in the index's order, made of the same rows as the API's answers. */
  read: () => SearchRecord[];
  /** The fields that a query is looked for in. */
  searched: string[];
}

const readArtists = (): SearchRecord[] =>
  artists.all().map(({ id, organizationId, displayName, accountId, avatar }) => ({
    objectID: id,
    organizationId,
    displayName,
    accountId,
    avatar: picture(avatar),
  }));

const readItems = (): SearchRecord[] =>
  items.all().map(({ id, artistId, title, type, front, issuedNumber, isPublished, createdAt }) => ({
    objectID: id,
    title,
    type,
    issuedNumber,
    thumbnail: { front: picture(front) },
    issuedByArtistId: artistId,
    isPublished,
    salesStatus: 'inactive',
    review: { status: 'accepted' },
    publishedAtTimestamp: createdAt,
  }));

const byPrice = (direction: 1 | -1) => () =>
  readItems().sort((one, other) => direction * (Number(one.price ?? 0) - Number(other.price ?? 0)));

/** By base name, without the environment's prefix. */
export const searchIndexes: Record<string, SearchIndex> = {
  organization_artists_replica_followerCount_desc: { read: readArtists, searched: ['displayName', 'accountId'] },
  items: { read: readItems, searched: ['title'] },
  items_replica_price_asc: { read: byPrice(1), searched: ['title'] },
  items_replica_price_desc: { read: byPrice(-1), searched: ['title'] },
};

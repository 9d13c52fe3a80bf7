import { picture } from '../storage/service.ts';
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

/** By base name, without the environment's prefix. */
export const searchIndexes: Record<string, SearchIndex> = {
  organization_artists_replica_followerCount_desc: { read: readArtists, searched: ['displayName', 'accountId'] },
};

import { EnvironmentConfig } from '../config/EnvironmentConfig';

const organizationId = `organizationId:${EnvironmentConfig.organizationId}`;

/** What a search is restricted to, in the search service's own words. */
export const searchFilters = {
  organizationId,

  /** These artists of the organization; all of them when none are named. */
  topDisplayArtists: (artistIds?: readonly string[] | null) =>
    artistIds?.length ? `${organizationId} AND ${artistIds.map((id) => `objectID:${id}`).join(' OR ')}` : organizationId,

  /** What an artist sells at a time (in milliseconds), without the item that is shown already. */
  itemStoreArtist(artistId: string | null | undefined, now: number, itemIdToExclude?: string | null) {
    if (!artistId) return undefined;
    return [
      `issuedByArtistId:${artistId}`,
      'isPublished:true',
      'salesStatus:active',
      'review.status:accepted',
      `publishedAtTimestamp <= ${now}`,
      ...(itemIdToExclude ? [`NOT objectID:${itemIdToExclude}`] : []),
    ].join(' AND ');
  },
};

import { EnvironmentConfig } from '../config/EnvironmentConfig';

const organizationId = `organizationId:${EnvironmentConfig.organizationId}`;

/** Whether a text can be an id. Ids come from the URL, and other characters could change the filter. */
const isId = (text: string | null | undefined) => !!text && !/[\s"'()[\]{}]/.test(text);

/** Filters for searches, in Algolia's syntax. */
export const searchFilters = {
  organizationId,

  /** These artists of the organization; all of them when none are named. */
  topDisplayArtists: (artistIds?: readonly string[] | null) =>
    artistIds?.length ? `${organizationId} AND (${artistIds.map((id) => `objectID:${id}`).join(' OR ')})` : organizationId,

  /**
   * What an artist sells at a time (in milliseconds), without the item that is shown already. Without an artist there is
   * no filter, and nothing to search.
   */
  itemStoreArtist(artistId: string | null | undefined, now: number, itemIdToExclude?: string | null) {
    if (!isId(artistId)) return undefined;
    return [
      `issuedByArtistId:${artistId}`,
      'isPublished:true',
      'salesStatus:active',
      'review.status:accepted',
      `publishedAtTimestamp <= ${now}`,
      ...(isId(itemIdToExclude) ? [`NOT objectID:${itemIdToExclude}`] : []),
    ].join(' AND ');
  },
};

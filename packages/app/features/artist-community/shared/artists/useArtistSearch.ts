import { searchClient } from '~/core/search/searchClient';
import { searchFilters } from '~/core/search/searchFilters';
import { searchIndexNames } from '~/core/search/searchIndexNames';
import { useSearchHits } from '~/core/search/useSearchHits';

interface ArtistSearchRecord {
  displayName: string;
  avatar?: { uri?: string | null; smallUri?: string | null } | null;
}

interface ArtistSearch {
  query?: string;
  /** All artists of the organization when left out; undefined as long as nobody knows whom to look for. */
  filters?: string;
  hitsPerPage?: number;
}

const client = searchClient();

/** The tenant's artists, the most followed first. */
export const useArtistSearch = (search: ArtistSearch) =>
  useSearchHits<ArtistSearchRecord>(client, {
    indexName: searchIndexNames.organizationArtists,
    filters: searchFilters.organizationId,
    hitsPerPage: 20,
    ...search,
  });

export type FoundArtist = ReturnType<typeof useArtistSearch>['items'][number];

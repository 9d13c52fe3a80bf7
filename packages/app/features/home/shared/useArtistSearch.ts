/*
 * Searches the index of artists by text and filter, a page of hits at a time.
 */
import { searchClient } from '~/core/search/searchClient';
import { searchIndexNames } from '~/core/search/searchIndexNames';
import { useSearchHits } from '~/core/search/useSearchHits';

/**
 * Declares the fields read from a hit; nothing here checks them, and the picture may be missing at
 * each level.
 */
interface ArtistSearchRecord {
  displayName: string;
  avatar?: { uri?: string | null; smallUri?: string | null } | null;
}

interface ArtistSearch {
  query?: string;
  /** Nothing is searched while it is undefined. */
  filters: string | undefined;
  hitsPerPage?: number;
}

/**
 * Created once when the module loads, so renders and screens share it.
 */
const client = searchClient();

/** The tenant's artists, the most followed first. */
export const useArtistSearch = ({ query, filters, hitsPerPage = 20 }: ArtistSearch) =>
  useSearchHits<ArtistSearchRecord>(client, {
    indexName: searchIndexNames.organizationArtists,
    query,
    filters: () => filters,
    hitsPerPage,
  });

export type FoundArtist = ReturnType<typeof useArtistSearch>['items'][number];

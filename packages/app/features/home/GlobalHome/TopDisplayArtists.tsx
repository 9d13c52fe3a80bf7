import { equal } from '@wry/equality';
import { memo, useEffect } from 'react';
import { searchFilters } from '~/core/search/searchFilters';
import { type FoundArtist, useArtistSearch } from '../shared/useArtistSearch';
import { chooseTopArtists } from './chooseTopArtists';
import { TopArtistStrip } from './TopArtistStrip';

interface TopDisplayArtistsProps {
  /** Whether the ids are still loading. */
  loading: boolean;
  topDisplayArtistIds: readonly string[] | null | undefined;
  blockedUsers: readonly string[];
}

/** The last result, shown at once on returning to the home, until the search has answered again. */
let lastFound: readonly FoundArtist[] = [];

export const TopDisplayArtists = memo(function TopDisplayArtists({
  loading,
  topDisplayArtistIds,
  blockedUsers,
}: TopDisplayArtistsProps) {
  const { items, latest, list } = useArtistSearch({
    filters: loading ? undefined : searchFilters.topDisplayArtists(topDisplayArtistIds),
    // All of them: the search has an order of its own, in which any could be missing from a shorter page.
    hitsPerPage: topDisplayArtistIds?.length || undefined,
  });
  useEffect(() => {
    if (latest) lastFound = latest.items;
  }, [latest]);

  const found = list.loading ? lastFound : items;
  return (
    <TopArtistStrip
      loading={loading || (list.loading && !found.length)}
      onRetry={list.onRetry}
      artists={chooseTopArtists(found, { topDisplayArtistIds, blockedUsers })}
    />
  );
}, equal);

import { equal } from '@wry/equality';
import { memo, useEffect } from 'react';
import { searchFilters } from '~/core/search/searchFilters';
import { type FoundArtist, useArtistSearch } from '../shared/useArtistSearch';
import { chooseTopArtists } from './chooseTopArtists';
import { TopArtistStrip } from './TopArtistStrip';

interface TopDisplayArtistsProps {
  /** Whom to show isn't known yet. */
  loading: boolean;
  topDisplayArtistIds: readonly string[] | null | undefined;
  blockedUsers: readonly string[];
}

/** Whoever comes back to the home finds them there at once, before the search has answered again. */
let lastFound: readonly FoundArtist[] = [];

export const TopDisplayArtists = memo(function TopDisplayArtists({
  loading,
  topDisplayArtistIds,
  blockedUsers,
}: TopDisplayArtistsProps) {
  const { items, latest, list } = useArtistSearch({
    filters: loading ? undefined : searchFilters.topDisplayArtists(topDisplayArtistIds),
    // The search gives as many as it is asked for, and they come in its own order.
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

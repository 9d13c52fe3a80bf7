import { searchFilters } from '~/core/search/searchFilters';
import { useArtistSearch } from '../shared/artists/useArtistSearch';
import { chooseTopArtists } from './chooseTopArtists';
import { TopArtistStrip } from './TopArtistStrip';

interface TopDisplayArtistsProps {
  /** Whom to show isn't known yet. */
  loading: boolean;
  topDisplayArtistIds: readonly string[] | null | undefined;
  blockedUsers: readonly string[];
}

export function TopDisplayArtists({ loading, topDisplayArtistIds, blockedUsers }: TopDisplayArtistsProps) {
  const { items, list } = useArtistSearch({
    filters: loading ? undefined : searchFilters.topDisplayArtists(topDisplayArtistIds),
    // The search gives as many as it is asked for, and they come in its own order.
    hitsPerPage: topDisplayArtistIds?.length || undefined,
  });
  return (
    <TopArtistStrip
      loading={loading || list.loading}
      onLoadAgain={list.onLoadAgain}
      artists={chooseTopArtists(items, { topDisplayArtistIds, blockedUsers })}
    />
  );
}

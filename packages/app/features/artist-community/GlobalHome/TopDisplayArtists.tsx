import { searchFilters } from '~/core/search/searchFilters';
import { LoadAgain } from '~/core/widgets/LoadAgain';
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
  if (list.onLoadAgain) return <LoadAgain onLoad={list.onLoadAgain} />;
  return (
    <TopArtistStrip loading={loading || list.loading} artists={chooseTopArtists(items, { topDisplayArtistIds, blockedUsers })} />
  );
}

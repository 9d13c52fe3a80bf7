/*
 * Shows an artist's store items filtered by a keyword, with the keyword as the page title. The
 * hook provides the artist, the keyword and the fan's points; StoreItemHits does the search and
 * renders the results.
 */
import Box from '@mui/material/Box';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { PointBalancePill } from '~/features/wallet/shared/PointBalancePill';
import { StoreItemHits } from '../shared/StoreItemHits';
import { useStoreRequestProvidableItemSearch } from './useStoreRequestProvidableItemSearch';

/** The artist's items that match the fan's search word; without one, all of them. */
export function StoreRequestProvidableItemSearchView({ state }: ViewProps<typeof useStoreRequestProvidableItemSearch>) {
  const { artistId, isLoggedIn, keyword, point } = state;
  // The point balance appears in the header only for fans who are logged in. The keyword goes
  // unchanged to both the title and the search, so the two can't differ.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <PageFrame
        page="StoreRequestProvidableItemSearch"
        margin
        header={{ title: keyword, right: isLoggedIn && <PointBalancePill point={point} /> }}
      >
        <Box sx={{ pt: 4 }}>
          <StoreItemHits artistId={artistId} keyword={keyword} />
        </Box>
      </PageFrame>
    </ArtistThemeProvider>
  );
}

export const StoreRequestProvidableItemSearchContainer = createContainer(
  useStoreRequestProvidableItemSearch,
  StoreRequestProvidableItemSearchView,
);

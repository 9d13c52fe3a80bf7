/*
 * Shows the followed artists in a row that scrolls sideways, with six skeletons in their place
 * during loading.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { horizontalScroll } from 'morvel-ui';
import { useHorizontalScrollRestore } from '~/core/pageState/useHorizontalScrollRestore';
import { ArtistStripItem, ArtistStripItemSkeleton } from '~/core/widgets/ArtistStripItem';
import type { FollowArtistsFragment } from '~/data/documents/fragments/FollowArtists.generated';
import { useTranslator } from '~/locales/useTranslator';

interface FollowedArtistsStripProps {
  loading: boolean;
  organizationFollowees?: FollowArtistsFragment | null;
}

export function FollowedArtistsStrip({ loading, organizationFollowees }: FollowedArtistsStripProps) {
  const { t } = useTranslator('myProfile');
  // Missing data counts as empty too, so after a failed load the row is as low as for a fan who
  // follows nobody.
  const isEmpty = !loading && !organizationFollowees?.edges.length;
  // True once artists are in the row: before that, its width isn't the one that the kept scroll
  // position belongs to.
  const strip = useHorizontalScrollRestore('artists', !loading && !isEmpty);
  return (
    <Box component="section">
      <Typography variant="h6" component="h2" sx={{ px: 5, mb: 3 }}>
        {t('artistFollow')}
      </Typography>
      <Stack
        ref={strip}
        direction="row"
        spacing={3}
        sx={{
          // Without artists, the row gives up the 64 reserved for them.
          minHeight: ({ typography }) => (isEmpty ? typography.body1.lineHeight : 64),
          px: 5,
          ...horizontalScroll,
        }}
      >
        {loading
          ? Array.from({ length: 6 }, (_, index) => <ArtistStripItemSkeleton key={index} />)
          : organizationFollowees?.edges.map(
              ({ node: { artist } }) => artist && <ArtistStripItem key={artist.id} artist={artist} />,
            )}
      </Stack>
    </Box>
  );
}

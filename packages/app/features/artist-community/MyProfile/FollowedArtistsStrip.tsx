/*
 * Shows the artists whom the user follows as a row of round pictures that scrolls sideways, each a
 * link to the artist's page. Six skeletons of the same size hold the place while loading. The
 * heading stays in every case, also when nobody is followed.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { styleMixins } from '~/core/frame/styleMixins';
import { useRouter } from '~/core/router/useRouter';
import type { FollowArtistsFragment } from '~/data/documents/fragments/FollowArtists.generated';
import { useTranslator } from '~/locales/useTranslator';

interface FollowedArtistsStripProps {
  loading: boolean;
  /**
   * Null or undefined leaves the row empty, without a message.
   */
  organizationFollowees?: FollowArtistsFragment | null;
}

export function FollowedArtistsStrip({ loading, organizationFollowees }: FollowedArtistsStripProps) {
  const { t } = useTranslator('myProfile');
  const { routerPages, generatePath } = useRouter();
  // The row's minimum height equals that of a picture, so the page below doesn't move when the row
  // turns out empty. An edge whose artist is null renders nothing.
  return (
    <Box component="section">
      <Typography variant="h6" component="h2" sx={{ px: 5, mb: 3 }}>
        {t('artistFollow')}
      </Typography>
      <Stack direction="row" spacing={3} sx={{ minHeight: 64, px: 5, overflowX: 'auto', ...styleMixins.hideScrollbar() }}>
        {loading
          ? Array.from({ length: 6 }, (_, place) => <Skeleton key={place} variant="circular" sx={round} />)
          : organizationFollowees?.edges.map(
              ({ node: { artist } }) =>
                artist && (
                  <ButtonBase
                    key={artist.id}
                    href={generatePath(routerPages.ArtistTop, { artistId: artist.id })}
                    sx={{ ...round, borderRadius: '50%' }}
                  >
                    <Avatar src={artist.avatar?.smallUri || undefined} alt={artist.displayName} sx={round} />
                  </ButtonBase>
                ),
            )}
      </Stack>
    </Box>
  );
}

/**
 * Shared by skeleton, link and picture so that they match. Without flexShrink 0 the circles would
 * be squeezed once the row is wider than the screen. It may stand below the component because it
 * is read only on rendering.
 */
const round = { flexShrink: 0, width: 64, height: 64 } as const;

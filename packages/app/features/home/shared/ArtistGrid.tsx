/*
 * Lays out artists as a grid of linked tiles, with paging left to `InfiniteList`. The grid takes
 * the paging props as they are and adds the tiles and two placeholders: a whole skeleton grid for
 * the first load and a single tile for further pages. Tiles and skeletons share their styles, so
 * the layout holds when the artists arrive.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Typography from '@mui/material/Typography';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { ArtistAvatar } from '~/core/widgets/ArtistAvatar';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import type { FoundArtist } from './useArtistSearch';

/**
 * The avatar's size in pixels, and the upper limit for its skeleton.
 */
const size = 158;

interface ArtistGridProps extends PagedList {
  artists: readonly FoundArtist[];
  /** Small images load sooner, large ones are sharp. */
  picture: 'uri' | 'smallUri';
}

/** A grid of artists with infinite scroll. */
export const ArtistGrid = ({ artists, picture, ...list }: ArtistGridProps) => (
  <InfiniteList
    {...list}
    component={Box}
    componentProps={grid}
    nodes={artists.map((artist) => <ArtistTile key={artist.id} artist={artist} picture={picture} />)}
    loadingComponent={<ArtistGridSkeleton />}
    morePlaceholders={<ArtistTileSkeleton />}
  />
);

/**
 * With `memo`, tiles whose artist object and picture are unchanged don't render again when a
 * further page is added.
 */
const ArtistTile = memo(function ArtistTile({ artist, picture }: Pick<ArtistGridProps, 'picture'> & { artist: FoundArtist }) {
  const { routerPages, generatePath } = useRouter();
  const { id: artistId, displayName, avatar } = artist;
  // An avatar without the requested size falls back to `uri`.
  return (
    <ButtonBase href={generatePath(routerPages.ArtistTop, { artistId })} sx={tile}>
      <ArtistAvatar uri={avatar?.[picture] ?? avatar?.uri} size={size} />
      <Typography variant="h5" component="span" sx={{ mt: 3, textAlign: 'center', overflowWrap: 'anywhere' }}>
        {displayName}
      </Typography>
    </ButtonBase>
  );
});

/**
 * The circle fills its column up to `size`: in a column of 120 pixels it is 120 by 120, in one of
 * 200 it stops at 158.
 */
const ArtistTileSkeleton = () => (
  <Box sx={tile}>
    <Skeleton variant="circular" sx={{ width: '100%', maxWidth: size, height: 'auto', aspectRatio: '1' }} />
    <Skeleton width="60%" sx={{ mt: 3, typography: 'h5' }} />
  </Box>
);

/**
 * Six tiles fill whole rows in both layouts: three rows of two, or two rows of three from `sm` up.
 */
export const ArtistGridSkeleton = () => (
  <Box {...grid}>
    {Array.from({ length: 6 }, (_, index) => (
      <ArtistTileSkeleton key={index} />
    ))}
  </Box>
);

const tile = {
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'flex-start',
  width: '100%',
  borderRadius: 2,
} as const;

/**
 * A complete props object, used for both the list's container and the skeleton. `minmax(0, 1fr)`
 * lets a column become narrower than its content, so a long name wraps and doesn't widen the grid.
 */
const grid = {
  sx: { display: 'grid', gap: 5, gridTemplateColumns: { xs: 'repeat(2, minmax(0, 1fr))', sm: 'repeat(3, minmax(0, 1fr))' } },
};

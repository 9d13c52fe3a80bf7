/*
 * Shows an artist as a round image that links to the artist's page, with the name below if wanted,
 * and a placeholder of the same size for the time of loading.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useRouter } from '../router/useRouter';
import { ArtistAvatar } from './ArtistAvatar';

/**
 * In pixels. Item, image and placeholder share it, so that the list doesn't jump when the artists
 * arrive.
 */
const size = 64;

interface ArtistStripItemProps {
  /**
   * The small image is preferred, then the large one; without either, the avatar has no picture.
   * The image's alt text is empty, so the link takes its spoken name from displayName.
   */
  artist: { id: string; displayName?: string | null; avatar?: { uri?: string | null; smallUri?: string | null } | null };
  /** Shows the name below the image. */
  withName?: boolean;
}

/** An artist in a horizontal list, with a link to the artist's home. */
export function ArtistStripItem({ artist: { id: artistId, displayName, avatar }, withName = false }: ArtistStripItemProps) {
  const { routerPages, generatePath } = useRouter();
  return (
    <ButtonBase
      href={generatePath(routerPages.ArtistTop, { artistId })}
      aria-label={displayName ?? undefined}
      sx={{
        flexDirection: 'column',
        flexShrink: 0,
        justifyContent: 'flex-start',
        width: size,
        borderRadius: withName ? 1 : '50%',
      }}
    >
      <ArtistAvatar uri={avatar?.smallUri ?? avatar?.uri} size={size} />
      {withName && (
        <Typography variant="caption" component="span" noWrap sx={{ mt: 2, maxWidth: '100%' }}>
          {displayName}
        </Typography>
      )}
    </ButtonBase>
  );
}

export const ArtistStripItemSkeleton = ({ withName = false }: { withName?: boolean }) => (
  <Stack spacing={2} sx={{ flexShrink: 0, alignItems: 'center' }}>
    <Skeleton variant="circular" width={size} height={size} />
    {withName && <Skeleton width="75%" sx={{ typography: 'caption' }} />}
  </Stack>
);

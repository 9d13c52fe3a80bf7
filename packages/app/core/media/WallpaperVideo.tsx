import Box from '@mui/material/Box';
import { DRMVideoSurface } from './DRMVideoSurface';
import type { MediaResource } from './mediaResource';
import { useAutoplay } from './useAutoplay';
import { useDRMPlayer } from './useDRMPlayer';
import { useMediaState } from './useMediaState';

interface WallpaperVideoProps {
  /** An encrypted video. */
  resource: MediaResource | null | undefined;
  /** A CSS width. */
  width: string | number;
  /** Paused while false. */
  playing?: boolean;
}

/** A muted video without controls. Guests see nothing, since they get no licence. */
export function WallpaperVideo({ resource, width, playing = true }: WallpaperVideoProps) {
  const { player, ref, accessToken } = useDRMPlayer(resource ?? {}, { muted: true });
  const { duration } = useMediaState(player);
  useAutoplay(player, playing);

  if (!accessToken || !resource) return null;
  return (
    <Box
      sx={{
        display: 'flex',
        alignItems: 'flex-start',
        width,
        maxWidth: 600,
        height: '100%',
        minHeight: 'min-content',
        mx: 'auto',
      }}
    >
      <DRMVideoSurface playable={duration > 0} ref={ref} />
    </Box>
  );
}

import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';

/** Says what is special about a wallpaper, over all of its tile. */
export const WallpaperTileOverlayLabel = ({ text, sx = [] }: { text: string; sx?: SxProps<Theme> }) => (
  <Typography variant="subtitle1" component="span" sx={[cover, sx].flat()}>
    {text}
  </Typography>
);

const cover = { position: 'absolute', inset: 0, display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;

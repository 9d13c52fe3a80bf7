import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';

/** Covers the tile of an item that is chosen or in use, and says which. */
export const WallpaperTileOverlayLabel = ({ text, sx = [] }: { text: string; sx?: SxProps<Theme> }) => (
  <Typography variant="subtitle1" component="span" sx={[cover, sx].flat()}>
    {text}
  </Typography>
);

const cover = { position: 'absolute', inset: 0, display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;

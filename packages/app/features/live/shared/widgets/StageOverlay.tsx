import Box from '@mui/material/Box';
import { bottomInset } from 'morvel-ui';
import type { ReactNode } from 'react';

interface StageOverlayProps {
  top: ReactNode;
  /** At the bottom, over a shade that keeps it readable. */
  children?: ReactNode;
}

/** Style of the box around the video and its overlay. */
export const stage = {
  ...bottomInset,
  position: 'relative',
  height: '100%',
  overflow: 'hidden',
  bgcolor: 'black',
  color: 'white',
} as const;

/** Keeps white buttons visible when the artist sits in a bright room. */
export const topShade = {
  background: 'linear-gradient(rgb(0 0 0 / 50%), transparent)',
  '& svg': { filter: 'drop-shadow(0 0 2px rgb(0 0 0 / 60%))' },
} as const;

/** A column over the video. */
export const StageOverlay = ({ top, children }: StageOverlayProps) => (
  <Box sx={column}>
    <Box sx={topShade}>{top}</Box>
    {children && <Box sx={bottom}>{children}</Box>}
  </Box>
);

const column = {
  position: 'relative',
  zIndex: 1,
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  width: '100%',
  maxWidth: 600,
  height: '100%',
  mx: 'auto',
} as const;

const bottom = {
  display: 'flex',
  flexDirection: 'column',
  // The phone's keyboard leaves little room: what scrolls gets shorter, and the field below it stays in view.
  minHeight: 0,
  p: 4,
  pt: 7,
  background: 'linear-gradient(transparent, rgb(0 0 0 / 50%) 60px, rgb(0 0 0 / 70%))',
} as const;

import Box from '@mui/material/Box';
import type { Ref } from 'react';
import { canvasSize } from './apng';

/** A full-screen canvas for an animated PNG. What doesn't fit is cut off. */
export const ApngAnimationCanvas = ({ ref }: { ref: Ref<HTMLCanvasElement> }) => (
  <Box
    component="canvas"
    ref={ref}
    {...canvasSize}
    sx={{ position: 'fixed', inset: 0, width: '100%', maxWidth: 600, height: '100%', mx: 'auto', objectFit: 'cover' }}
  />
);

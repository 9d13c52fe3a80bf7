import Box from '@mui/material/Box';
import type { Ref } from 'react';
import { canvasSize } from './apng';

const ratio = canvasSize.width / canvasSize.height;

/** The whole screen while an animated picture plays. On narrow screens it keeps its height and loses its sides. */
export function ApngAnimationCanvas({ ref }: { ref: Ref<HTMLCanvasElement> }) {
  return (
    <Box
      sx={{
        display: 'flex',
        justifyContent: 'center',
        width: '100%',
        maxWidth: 600,
        height: '100dvh',
        mx: 'auto',
        overflow: 'hidden',
      }}
    >
      <Box
        component="canvas"
        ref={ref}
        {...canvasSize}
        sx={{ flexShrink: 0, width: { xs: `calc(100dvh * ${ratio})`, sm: '100%' }, height: '100%' }}
      />
    </Box>
  );
}

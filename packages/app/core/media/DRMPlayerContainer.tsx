import Box from '@mui/material/Box';
import type { Ref } from 'react';

interface DRMPlayerContainerProps {
  type?: 'audio' | 'video';
  ref: Ref<HTMLDivElement>;
}

/** The element that `createDRMPlayer` puts its media element into. A video fills its parent, audio is invisible. */
export const DRMPlayerContainer = ({ type = 'audio', ref }: DRMPlayerContainerProps) => (
  <Box
    ref={ref}
    sx={{ userSelect: 'none', '& > *': { pointerEvents: 'none' }, ...(type === 'video' ? videoStyle : audioStyle) }}
  />
);

const videoStyle = { width: '100%', height: '100%' } as const;

// Not `display: none`: some browsers only play what they render.
const audioStyle = { position: 'absolute', width: '1px', height: '1px', overflow: 'hidden', opacity: 0.01 } as const;

import Box from '@mui/material/Box';
import type { Ref } from 'react';

interface DRMPlayerContainerProps {
  type?: 'audio' | 'video';
  ref: Ref<HTMLDivElement>;
}

/** Where a player for encrypted media puts its element. A film fills its parent, a sound can't be seen. */
export const DRMPlayerContainer = ({ type = 'audio', ref }: DRMPlayerContainerProps) => (
  <Box ref={ref} sx={{ userSelect: 'none', '& > *': { pointerEvents: 'none' }, ...(type === 'video' ? film : sound) }} />
);

const film = { width: '100%', height: '100%' } as const;

// Some browsers play nothing that isn't drawn at all.
const sound = { position: 'absolute', width: '1px', height: '1px', overflow: 'hidden', opacity: 0.01 } as const;

/*
 * Lays out an item's cover and waveform at the top and its audio player at the bottom. The player
 * is there only if the item has a resource; the cover and waveform don't depend on it.
 */
import Box from '@mui/material/Box';
import { AudioResourcePlayer } from './AudioResourcePlayer';
import { AudioWaveform } from './AudioWaveform';
import type { MediaResource } from './mediaResource';

export interface AudioItem {
  title?: string | null;
  resource?: MediaResource | null;
  thumbnail?: { front?: MediaResource | null } | null;
}

interface ItemAudioPageProps {
  item: AudioItem;
  /**
   * Becomes the player's `autoplay`, because the page itself stays mounted in a closed modal.
   */
  open: boolean;
}

export const ItemAudioPage = ({ item, open }: ItemAudioPageProps) => (
  <Box component="section" sx={page}>
    <Box sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', gap: 7, pt: '80px' }}>
      <Box component="img" src={item.thumbnail?.front?.smallUri ?? undefined} alt={item.title ?? ''} sx={cover} />
      <AudioWaveform />
    </Box>
    {item.resource && <AudioResourcePlayer resource={item.resource} autoplay={open} />}
  </Box>
);

/**
 * `minHeight` with `space-between` pushes the player to the bottom, yet lets the page grow on a
 * low screen.
 */
const page = {
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  gap: 6,
  minHeight: '100%',
  px: 5,
  pb: 8,
  bgcolor: 'background.default',
} as const;

const cover = { width: 146, height: 146, objectFit: 'contain', borderRadius: 1 } as const;

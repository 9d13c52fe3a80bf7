/*
 * Lays out a dark bar with buttons to rewind, play or pause, and go forward, beside a position
 * slider. It keeps no state: `isPlaying` picks the middle button, and taps go straight to the
 * caller's callbacks.
 */
import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import type { MediaSeekSliderProps } from './MediaSeekSlider';
import { PlaybackSlider } from './PlaybackSlider';

/** Controls of a video player, laid over the video's lower edge. */
export function VideoControlBar({ isPlaying, onPlay, onPause, onRewind, onForward, ...position }: MediaSeekSliderProps) {
  // `position` is what remains of the props, such as the duration, the slider's value and its
  // change handlers, and goes to the slider unchanged.
  return (
    <Box
      sx={{
        position: 'absolute',
        bottom: `calc(20px + ${safeAreaStyles.safeAreaBottom})`,
        left: 20,
        right: 20,
        zIndex: 10,
        display: 'flex',
        alignItems: 'center',
        gap: 4,
        px: 4,
        py: 1,
        borderRadius: 1,
        bgcolor: 'rgba(18, 18, 18, 0.6)',
        // The bar is dark in every theme.
        '& .MuiTypography-root, & svg': { color: 'white' },
      }}
    >
      <Box sx={{ display: 'flex', gap: 3 }}>
        <IconButton.VideoRewind onClick={onRewind} />
        {isPlaying ? <IconButton.VideoPause onClick={onPause} /> : <IconButton.VideoPlay onClick={onPlay} />}
        <IconButton.VideoForward onClick={onForward} />
      </Box>
      <PlaybackSlider {...position} />
    </Box>
  );
}

/*
 * Places a playback slider above a row of buttons. It holds no state: each button calls its
 * callback, and the picture changes when the parent passes new props.
 */
import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { PlaybackSlider, type PlaybackSliderProps } from './PlaybackSlider';

/**
 * Whatever isn't named here goes on to `PlaybackSlider` unchanged, so a new prop of the slider
 * needs no change in this component.
 */
export interface MediaSeekSliderProps extends PlaybackSliderProps {
  /**
   * Decides which one of the play and pause buttons is rendered; they take the same place and
   * size.
   */
  isPlaying: boolean;
  onPlay: () => void;
  onPause: () => void;
  onRewind: () => void;
  onForward: () => void;
}

/** Controls of an audio player: the playback slider, and buttons to play, pause and skip. */
export function MediaSeekSlider({ isPlaying, onPlay, onPause, onRewind, onForward, ...position }: MediaSeekSliderProps) {
  return (
    <Box sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', gap: 4, width: '100%' }}>
      <PlaybackSlider {...position} />
      <Box sx={{ display: 'flex', alignItems: 'center', gap: 7 }}>
        <IconButton.AudioRewind onClick={onRewind} sx={{ width: 32, height: 32 }} />
        {isPlaying ? (
          <IconButton.AudioPause onClick={onPause} sx={{ width: 48, height: 48 }} />
        ) : (
          <IconButton.AudioPlay onClick={onPlay} sx={{ width: 48, height: 48 }} />
        )}
        <IconButton.AudioForward onClick={onForward} sx={{ width: 32, height: 32 }} />
      </Box>
    </Box>
  );
}

/*
 * Plays one unencrypted file through a hidden audio element, with a slider and buttons to control
 * it. The element and the controls share the state object of `usePlainMediaPlayer`. When the
 * address is unavailable, a message covers the controls.
 */
import Box from '@mui/material/Box';
import { useEffect, useEffectEvent } from 'react';
import { MediaSeekSlider } from './MediaSeekSlider';
import { MediaUnavailable } from './MediaUnavailable';
import { PlainMedia } from './PlainMedia';
import { usePlainMediaPlayer } from './usePlainMediaPlayer';

interface SoundPlayerProps {
  uri: string;
  /** Plays while true. */
  autoplay: boolean;
}

/** Audio player for unencrypted files. */
export function SoundPlayer({ uri, autoplay }: SoundPlayerProps) {
  const state = usePlainMediaPlayer(uri);

  // The effect event sees the latest `state` without making it a dependency. The effect thus runs
  // on mounting and when `autoplay` changes; run after each render, it would undo the fan's own
  // play or pause.
  const start = useEffectEvent((plays: boolean) => (plays ? state.play() : state.pause()));
  useEffect(() => start(autoplay), [autoplay]);

  return (
    <Box sx={{ position: 'relative', width: '100%' }}>
      {state.isUriUnavailable && (
        <Box sx={unavailable}>
          <MediaUnavailable withDetail />
        </Box>
      )}
      <PlainMedia as="audio" uri={uri} state={state} style={{ display: 'none' }} />
      <MediaSeekSlider
        isPlaying={state.playing}
        duration={state.duration}
        sliderValue={state.sliderValue}
        onChange={state.change}
        onChangeCommitted={state.commitChange}
        onPlay={state.play}
        onPause={state.pause}
        onRewind={state.rewind}
        onForward={state.forward}
      />
    </Box>
  );
}

const unavailable = {
  position: 'absolute',
  inset: '-12px',
  zIndex: 1,
  bgcolor: 'rgba(0, 0, 0, 0.8)',
  color: 'white',
  // Taps reach the play button below, which tries again.
  pointerEvents: 'none',
} as const;

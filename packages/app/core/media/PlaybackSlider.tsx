import Box from '@mui/material/Box';
import Slider from '@mui/material/Slider';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import { formatPlaybackTime, formatRemainingTime } from './formatPlaybackTime';

export interface PlaybackSliderProps {
  /** All times in seconds. */
  duration: number;
  sliderValue: number;
  onChange: (event: unknown, value: number) => void;
  /** Called at the end of the drag: only then the media seeks. */
  onChangeCommitted: (event: unknown, value: number) => void;
}

/** Shows the playback position and lets the fan change it. */
export function PlaybackSlider({ duration, sliderValue, onChange, onChangeCommitted }: PlaybackSliderProps) {
  const { t } = useTranslator();
  const remaining = formatRemainingTime(duration, sliderValue);

  return (
    <Box sx={{ width: '100%' }}>
      <Slider
        aria-label={t('playbackPosition')}
        getAriaValueText={formatPlaybackTime}
        max={Number.isFinite(duration) ? duration : 0}
        value={sliderValue}
        onChange={onChange}
        onChangeCommitted={onChangeCommitted}
        sx={slider}
      />
      <Box sx={{ display: 'flex', justifyContent: 'space-between', fontVariantNumeric: 'tabular-nums' }}>
        <Typography variant="caption">{formatPlaybackTime(sliderValue)}</Typography>
        {remaining && <Typography variant="caption">{remaining}</Typography>}
      </Box>
    </Box>
  );
}

const slider = {
  display: 'block',
  '& .MuiSlider-thumb, & .MuiSlider-track': { transition: 'none' },
  // Keeps the white thumb visible on a white page.
  '& .MuiSlider-thumb': { boxShadow: '0 0 4px rgba(0, 0, 0, 0.4)' },
} as const;

/*
 * Draws a fixed row of bars as an SVG that screen readers skip.
 */
import Box from '@mui/material/Box';

/**
 * Bars stand 8 units apart, centred on 42. The 32nd starts at 31 * 8 = 248 and is 2 wide, which
 * fills the width of 250.
 */
const heights = [
  6, 6, 6, 6, 9, 12, 12, 12, 12, 28, 44, 52, 60, 84, 84, 81, 66, 60, 52, 36, 20, 9, 12, 7, 25, 41, 33, 33, 33, 25, 9, 12,
];

/** A decorative waveform, the same for every sound. */
export const AudioWaveform = () => (
  <Box
    component="svg"
    aria-hidden
    viewBox="0 0 250 84"
    sx={{ width: 250, height: 84, flexShrink: 0, fill: 'currentColor', color: 'grey.100' }}
  >
    {heights.map((height, index) => (
      <rect key={index} x={index * 8} y={42 - height / 2} width={2} height={height} />
    ))}
  </Box>
);

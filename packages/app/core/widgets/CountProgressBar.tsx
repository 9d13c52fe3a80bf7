/*
 * Draws a bar whose filled part is the share of itemCount in totalCount, with both numbers beside
 * it. Without counts it shows "0/1".
 */
import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';

interface CountProgressBarProps {
  itemCount?: number;
  totalCount?: number;
  /** A colour name of the theme, for a full bar. */
  successColor?: string;
  sx?: SxProps<Theme>;
}

/** A progress bar with its count, such as "3/10". */
export function CountProgressBar({ itemCount = 0, totalCount = 1, successColor = 'primary', sx = [] }: CountProgressBarProps) {
  // 3 of 10 gives 30. A total of 0 would divide by zero, so it gives an empty bar; 12 of 10 gives
  // 120, which maxWidth cuts to the full width.
  const percentage = totalCount === 0 ? 0 : (itemCount / totalCount) * 100;
  const color = itemCount === totalCount ? successColor : 'primary';
  return (
    <Box component="section" sx={[{ display: 'flex', alignItems: 'center', gap: 3 }, sx].flat()}>
      <Box sx={{ flex: 1, height: 4, borderRadius: 2, overflow: 'hidden', bgcolor: 'grey.200' }}>
        <Box sx={{ width: `${percentage}%`, maxWidth: '100%', height: '100%', bgcolor: `${color}.main` }} />
      </Box>
      <Typography variant="caption" component="span">
        {`${itemCount}/${totalCount}`}
      </Typography>
    </Box>
  );
}

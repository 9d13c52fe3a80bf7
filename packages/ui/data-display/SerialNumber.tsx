/*
 * Shrinks MUI's chip to a 20 px high label; the caller's `sx` wins.
 */
import Chip, { type ChipProps } from '@mui/material/Chip';

export function SerialNumber({ sx = [], ...rest }: ChipProps) {
  return (
    <Chip
      {...rest}
      sx={[{ typography: 'overline', fontSize: '10px', height: '20px', p: 1, '& .MuiChip-label': { p: 0 } }, sx].flat()}
    />
  );
}

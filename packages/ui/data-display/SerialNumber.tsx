import Chip, { type ChipProps } from '@mui/material/Chip';
import { joinSx } from '../joinSx';

export function SerialNumber({ sx, ...rest }: ChipProps) {
  return (
    <Chip
      {...rest}
      sx={joinSx({ typography: 'overline', fontSize: '10px', height: '20px', p: 1, '& .MuiChip-label': { p: 0 } }, sx)}
    />
  );
}

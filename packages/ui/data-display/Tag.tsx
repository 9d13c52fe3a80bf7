/*
 * Limits MUI's chip to a label and a colour, always filled.
 */
import Chip, { type ChipProps } from '@mui/material/Chip';

export function Tag({ label, color }: Pick<ChipProps, 'label' | 'color'>) {
  return <Chip variant="filled" color={color} label={label} sx={{ typography: 'subtitle2' }} />;
}

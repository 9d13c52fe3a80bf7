import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { EmphasizedNumber } from 'morvel-ui';
import type { ReactNode } from 'react';

interface AmountPillProps {
  /** "large" has no background. */
  size?: 'medium' | 'large';
  /** Hangs over the left edge. */
  picture: ReactNode;
  /** What is counted, for screen readers. */
  unit: string;
  /** Of the number. */
  numberSx?: SxProps<Theme>;
  sx?: SxProps<Theme>;
  children: ReactNode;
}

/** How many of something, in a rounded box with its image. */
export const AmountPill = ({ size = 'medium', picture, unit, numberSx, sx = [], children }: AmountPillProps) => (
  <Box component="span" sx={[pill, size === 'medium' && { bgcolor: 'grey.100' }, sx].flat()}>
    <Box component="span" role="img" aria-label={unit} sx={{ position: 'absolute', left: -12, display: 'flex' }}>
      {picture}
    </Box>
    <EmphasizedNumber variant={size === 'medium' ? 'subtitle1' : 'h1'} sx={numberSx}>
      {children}
    </EmphasizedNumber>
  </Box>
);

const pill = {
  position: 'relative',
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'flex-end',
  px: 2,
  borderRadius: 5,
} as const;

import Stack from '@mui/material/Stack';
import type { ReactNode } from 'react';

interface ButtonSetProps {
  /** Side by side, the primary button is on the right; one below the other, it is on top. */
  variant?: 'horizontal' | 'vertical';
  size?: 'large' | 'medium';
  primaryButton: ReactNode;
  secondaryButton: ReactNode;
}

export function ButtonSet({ variant = 'horizontal', size = 'large', primaryButton, secondaryButton }: ButtonSetProps) {
  return (
    <Stack
      direction={variant === 'horizontal' ? 'row-reverse' : 'column'}
      useFlexGap
      spacing={size === 'large' ? 6 : 4}
      sx={{ alignItems: 'center', justifyContent: 'center', flexWrap: variant === 'horizontal' ? 'wrap' : undefined }}
    >
      {primaryButton}
      {secondaryButton}
    </Stack>
  );
}

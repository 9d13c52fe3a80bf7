import type { SxProps, Theme } from '@mui/material/styles';
import Toolbar from '@mui/material/Toolbar';
import type { ReactNode } from 'react';
import { joinSx } from '../joinSx';

type MenuHeaderProps = { children?: ReactNode; sx?: SxProps<Theme> };

export function MenuHeader({ children, sx }: MenuHeaderProps) {
  return (
    <Toolbar disableGutters sx={joinSx({ px: { xs: 6, md: 7 }, py: 4 }, sx)}>
      {children}
    </Toolbar>
  );
}

/*
 * Lays its children out in a toolbar; the caller's sx, one style or a list, is flattened in last
 * and wins.
 */
import type { SxProps, Theme } from '@mui/material/styles';
import Toolbar from '@mui/material/Toolbar';
import type { ReactNode } from 'react';

type MenuHeaderProps = { children?: ReactNode; sx?: SxProps<Theme> };

export function MenuHeader({ children, sx = [] }: MenuHeaderProps) {
  return (
    <Toolbar disableGutters sx={[{ px: { xs: 6, md: 7 }, py: 4 }, sx].flat()}>
      {children}
    </Toolbar>
  );
}

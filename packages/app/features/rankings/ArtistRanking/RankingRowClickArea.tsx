/*
 * Wraps a row's content in a link or in a plain box, depending on its props.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import type { SxProps, Theme } from '@mui/material/styles';
import type { ReactNode } from 'react';

interface RankingRowClickAreaProps {
  clickable?: boolean;
  href?: string;
  sx?: SxProps<Theme>;
  children?: ReactNode;
}

/** A row of a ranking. If it is `clickable`, it leads to `href`. */
export function RankingRowClickArea({ clickable, href, sx = [], children }: RankingRowClickAreaProps) {
  // Both are needed: a clickable row without an `href` is drawn as a plain box.
  if (clickable && href) {
    return (
      <ButtonBase href={href} sx={sx}>
        {children}
      </ButtonBase>
    );
  }
  // `flat()` accepts `sx` as one value or as an array, and the caller's styles come last so that
  // they override the defaults.
  return <Box sx={[{ display: 'flex', flex: 1, alignItems: 'center', justifyContent: 'center' }, sx].flat()}>{children}</Box>;
}

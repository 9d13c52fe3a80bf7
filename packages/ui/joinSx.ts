import type { SxProps, Theme } from '@mui/material/styles';

type Sx = SxProps<Theme>;

/** Lays styles over one another, later entries winning. */
export function joinSx(...styles: (Sx | false | undefined)[]): Sx {
  return styles.flat() as Sx;
}

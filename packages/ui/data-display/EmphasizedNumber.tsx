/*
 * Sets a number in a condensed typeface, as a block-level span by default, whatever `variant`
 * gives it its size.
 */
import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { ElementType } from 'react';

interface EmphasizedNumberProps extends TypographyProps {
  component?: ElementType;
  fontSize?: string | number;
  lineHeight?: string | number;
}

/** Figures and amounts: "1,200", "¥500", "x3". They are no headings, whatever their size. */
export function EmphasizedNumber({ fontSize, lineHeight, sx = [], ...rest }: EmphasizedNumberProps) {
  // `fontSize` and `lineHeight` go through `sx` to override the variant; the caller's `sx` comes
  // last.
  return (
    <Typography
      component="span"
      {...rest}
      sx={[
        { display: 'block', fontFamily: 'Oswald, "Hiragino Kaku Gothic Pro", sans-serif' },
        { fontSize, lineHeight },
        sx,
      ].flat()}
    />
  );
}

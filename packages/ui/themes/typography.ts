/*
 * Sets the font, and the size, line height and weight of each MUI text variant. The caption
 * spreads wholeWords last, so those styles win over the helper's where both set one.
 */
import type { TypographyVariantsOptions } from '@mui/material/styles';
import { wholeWords } from './balancedText';

/**
 * MUI's defaults put buttons and overlines in capitals, which 'none' turns off. Without "as const"
 * it would widen to string and not fit the options type.
 */
const text = (fontSize: string, lineHeight: string, fontWeight: 'bold' | 'normal') => ({
  fontStyle: 'normal',
  fontSize,
  lineHeight,
  fontWeight,
  textTransform: 'none' as const,
});

export const typography: TypographyVariantsOptions = {
  // Web views fall back to a sans-serif font by themselves; desktop browsers don't.
  fontFamily: '"Hiragino Kaku Gothic Pro", sans-serif',
  h1: text('32px', '36px', 'bold'),
  h2: text('24px', '32px', 'bold'),
  h3: text('20px', '28px', 'bold'),
  h4: text('18px', '24px', 'bold'),
  h5: text('16px', '24px', 'bold'),
  h6: text('15px', '24px', 'bold'),
  subtitle1: text('13px', '20px', 'bold'),
  subtitle2: text('11px', '16px', 'bold'),
  body1: text('15px', '28px', 'normal'),
  body2: text('13px', '20px', 'normal'),
  button: text('14px', '20px', 'bold'),
  // Hints, and what stands under fields.
  caption: { ...text('11px', '16px', 'normal'), ...wholeWords },
  overline: text('10px', '12px', 'bold'),
};

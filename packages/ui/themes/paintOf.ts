import type { Palette } from '@mui/material/styles';

/** The paint for a palette path ("grey.600") or a colour code: what the control kit's own colour names leave out. */
export function paintOf(palette: Palette, color = ''): string | undefined {
  if (/^(#|rgb|hsl)/.test(color)) return color;
  const value = color
    .split('.')
    .reduce<unknown>((tones, name) => (tones as Record<string, unknown> | undefined)?.[name], palette);
  return typeof value === 'string' ? value : undefined;
}

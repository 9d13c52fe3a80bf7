import type { Palette } from '@mui/material/styles';

/** Resolves a palette path ("grey.600") or a colour code. MUI itself only knows names like "primary". */
export function resolveColor(palette: Palette, color = ''): string | undefined {
  if (/^(#|rgb|hsl)/.test(color)) return color;
  const value = color
    .split('.')
    .reduce<unknown>((tones, name) => (tones as Record<string, unknown> | undefined)?.[name], palette);
  return typeof value === 'string' ? value : undefined;
}

import type { Theme } from '@mui/material/styles';
import { applyThemeDocument } from 'morvel-ui';
import { captureError } from '../reports/captureError';

const cache = new WeakMap<Theme, Map<unknown, Theme>>();

/** Applies a theme document to a theme. Cached, since each new theme object makes the whole page compute its styles again. */
export function restyle(theme: Theme, document: unknown) {
  const cached = cache.get(theme)?.get(document);
  if (cached) return cached;

  const { theme: restyled, refused } = applyThemeDocument(theme, document);
  if (refused.length > 0) captureError(new Error(`Not a colour of the theme: ${refused.join(', ')}`), 'themeDocument');
  cache.set(theme, (cache.get(theme) ?? new Map()).set(document, restyled));
  return restyled;
}

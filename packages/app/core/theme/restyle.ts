import type { Theme } from '@mui/material/styles';
import { applyThemeDocument } from 'morvel-ui';
import { captureError } from '../reports/captureError';

const cache = new WeakMap<Theme, Map<string, Theme>>();

/**
 * Applies a theme document to a theme. Cached by the document's text, since each new theme object makes the whole page compute its
 * styles again, and the server mostly sends what was stored.
 */
export function restyle(theme: Theme, document: unknown) {
  const text = JSON.stringify(document);
  const cached = cache.get(theme)?.get(text);
  if (cached) return cached;

  const { theme: restyled, refused } = applyThemeDocument(theme, document);
  if (refused.length > 0) captureError(new Error(`Not a colour of the theme: ${refused.join(', ')}`), 'themeDocument');
  cache.set(theme, (cache.get(theme) ?? new Map()).set(text, restyled));
  return restyled;
}

import type { Theme } from '@mui/material/styles';
import { layThemeDocument } from 'morvel-ui';
import { captureError } from '../reports/captureError';

const made = new WeakMap<Theme, Map<unknown, Theme>>();

/** Lays a document over a theme, each pair once: every new theme object restyles the whole page. */
export function restyle(theme: Theme, document: unknown) {
  const known = made.get(theme)?.get(document);
  if (known) return known;

  const { theme: restyled, refused } = layThemeDocument(theme, document);
  if (refused.length > 0) captureError(new Error(`Not a colour of the theme: ${refused.join(', ')}`), 'themeDocument');
  made.set(theme, (made.get(theme) ?? new Map()).set(document, restyled));
  return restyled;
}

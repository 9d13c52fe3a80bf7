/*
 * Lays a document's colours over a theme and reports what it refuses. `merge` walks the
 * application's own palette for the theme's mode, not the document, so a document can't add
 * tokens; what it doesn't override comes from the theme passed in. The theme is rebuilt only if a
 * colour was applied.
 */
import type { Theme } from '@mui/material/styles';
import { createAppTheme } from './createAppTheme';
import { darkPalette, lightPalette } from './palettes';

type Tokens = Record<string, unknown>;

const isRecord = (value: unknown): value is Tokens => typeof value === 'object' && value !== null && !Array.isArray(value);

const number = String.raw`\s*\d*\.?\d+\s*`;
const colors = [
  /^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i,
  new RegExp(`^rgba?\\(${number}(,${number}){2,3}\\)$`),
  new RegExp(`^hsla?\\(${number},${number}%\\s*,${number}%\\s*(,${number})?\\)$`),
];

/** MUI's `createTheme` throws on colours in any other notation. */
const isColor = (value: unknown): value is string => typeof value === 'string' && colors.some((form) => form.test(value));

/**
 * Overrides a theme's colours with those of a document: `{ palette: { dark: { secondary: { main } }, light: … } }`.
 * Applies only tokens that the theme has, and colours that MUI can parse; `refused` names the others.
 */
export function applyThemeDocument(theme: Theme, document: unknown): { theme: Theme; refused: string[] } {
  const { mode } = theme.palette;
  const palettes = isRecord(document) && isRecord(document.palette) ? document.palette : {};
  const refused: string[] = [];
  let applied = 0;

  // `known` decides which names exist and which of them are branches, `current` supplies the
  // values that stay. Without tokens, the result is still the whole branch.
  function merge(tokens: unknown, known: Tokens, current: Tokens, path: string): Tokens {
    const given = isRecord(tokens) ? tokens : {};
    if (tokens !== undefined && !isRecord(tokens)) refused.push(path);
    refused.push(
      ...Object.keys(given)
        .filter((name) => !Object.hasOwn(known, name))
        .map((name) => `${path}.${name}`),
    );

    return Object.fromEntries(
      Object.entries(known).map(([name, token]) => {
        const value = Object.hasOwn(given, name) ? given[name] : undefined;
        if (isRecord(token)) return [name, merge(value, token, current[name] as Tokens, `${path}.${name}`)];
        if (value === undefined) return [name, current[name]];
        // The known token must be a colour too, which keeps `mode` and `gradient` from being
        // overridden.
        if (isColor(token) && isColor(value)) {
          applied += 1;
          return [name, value];
        }
        refused.push(`${path}.${name}`);
        return [name, current[name]];
      }),
    );
  }

  // `theme.palette` wouldn't do as the list of names: MUI adds entries of its own to it, functions
  // among them.
  const own = mode === 'dark' ? darkPalette : lightPalette;
  const palette = merge(palettes[mode], own, theme.palette as unknown as Tokens, mode);
  return { theme: applied > 0 ? createAppTheme(palette) : theme, refused };
}

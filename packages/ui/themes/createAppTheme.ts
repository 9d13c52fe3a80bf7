import { createTheme, type PaletteOptions, type Theme, type ThemeOptions } from '@mui/material/styles';
import { createComponentOverrides } from './createComponentOverrides';
import { darkPalette, lightPalette } from './palettes';
import { shadows } from './shadows';
import { spacing } from './spacing';
import { typography } from './typography';

/** A complete theme in these colours; type, spacing and the shapes of the controls are the same in all of them. */
export function createAppTheme(palette: PaletteOptions): Theme {
  const options: ThemeOptions = {
    breakpoints: { values: { xs: 0, sm: 768, md: 1024, lg: 1440, xl: 1920 } },
    typography,
    spacing,
    shadows,
    palette,
    // The focus ring has the colour of texts, which stands out in every theme; a tenant's primary colour may not. The background
    // colour around it stands out on images that are like the texts.
    focusVisible: { outlineColor: palette.text?.primary, boxShadow: `0 0 0 4px ${palette.background?.default}` },
  };
  return createTheme(options, { components: createComponentOverrides(createTheme(options)) });
}

const appThemes = new Map<boolean, Theme>();

/** The application's own theme, made once. */
export function getAppTheme(dark = false): Theme {
  const theme = appThemes.get(dark) ?? createAppTheme(dark ? darkPalette : lightPalette);
  appThemes.set(dark, theme);
  return theme;
}

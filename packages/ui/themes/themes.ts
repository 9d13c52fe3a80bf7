import { createAppTheme } from './createAppTheme';
import { lightPalette } from './palettes';

/** The design system's own light theme, for parts that don't take the colours of a tenant or an artist. */
export const artistTheme = /* @__PURE__ */ createAppTheme(lightPalette);

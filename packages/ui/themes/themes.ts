import { createAppTheme } from './createAppTheme';
import { lightPalette } from './palettes';

/** The light look, for what keeps it whatever theme is in force. */
export const artistTheme = /* @__PURE__ */ createAppTheme(lightPalette);

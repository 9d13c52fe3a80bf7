/*
 * Adds names to MUI's types, and nothing at run time; the imports make this a module, so that the
 * declarations extend MUI's instead of replacing them. Components read `Palette` and `createTheme`
 * takes `PaletteOptions`, so a new colour stands in both.
 */
import '@mui/material/styles';
import type { SkeletonVariant } from './skeletonVariants';

/** The names that our theme adds to MUI's. */

declare module '@mui/material/styles' {
  interface Palette {
    black: string;
    white: string;
    like: { tap: string };
    bonus: { main: string };
  }
  interface PaletteOptions {
    black?: string;
    white?: string;
    like?: { tap: string };
    bonus?: { main: string };
  }
  interface PaletteColor {
    gradient?: string;
  }
  interface SimplePaletteColorOptions {
    gradient?: string;
  }
  interface TypeText {
    hint: string;
  }
}

declare module '@mui/material/SvgIcon' {
  interface SvgIconPropsColorOverrides {
    default: true;
  }
  interface SvgIconPropsSizeOverrides {
    xSmall: true;
    xLarge: true;
  }
}

declare module '@mui/material/IconButton' {
  interface IconButtonPropsSizeOverrides {
    xSmall: true;
    xLarge: true;
  }
}

/**
 * An interface can't extend a union of names, but it can extend a record with those keys.
 */
type SkeletonVariants = Record<SkeletonVariant, true>;

declare module '@mui/material/Skeleton' {
  interface SkeletonPropsVariantOverrides extends SkeletonVariants {}
}

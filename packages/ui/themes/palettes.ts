import type { PaletteOptions } from '@mui/material/styles';

// A change here repaints every tenant. The colours of a single one are in its `theme.json`.

const gradient = 'linear-gradient(102.8deg, #7EC5A3 0.39%, #498CB8 62.89%, #296AC5 100.31%)';

const shared = {
  black: '#000000',
  white: '#FFFFFF',
  like: { tap: '#f91880' },
  bonus: { main: '#fad862' },
  info: { main: '#1990f6', light: '#e2f1fe', dark: '#1970d4' },
  warning: { main: '#DF3E51', light: '#FCE9ED', dark: '#A7110E' },
} satisfies PaletteOptions;

/** In both scales grey.50 is the tone nearest the background and grey.900 the one that stands out most. */
export const darkPalette = {
  ...shared,
  mode: 'dark',
  background: { default: '#121212' },
  grey: {
    50: '#181f22',
    100: '#293840',
    200: '#54656d',
    300: '#798a94',
    400: '#97a7b0',
    500: '#a7b8c0',
    600: '#c1d0d7',
    700: '#d2dee2',
    800: '#e5ecef',
    900: '#f1f5f6',
  },
  primary: { main: '#459cff', light: '#e2f1fe', dark: '#1640a1', gradient },
  secondary: { main: '#27cfcf', light: '#e0f7f7', dark: '#04615b' },
  error: { main: '#ff5a4d', light: '#ffeaed' },
  text: { primary: '#f1f5f6', secondary: '#c1d0d7', hint: '#798a94', disabled: '#54656d' },
} satisfies PaletteOptions;

export const lightPalette = {
  ...shared,
  mode: 'light',
  background: { default: '#FFFFFF' },
  grey: {
    50: '#f7f9fa',
    100: '#e5ecef',
    200: '#d2dee2',
    300: '#c1d0d7',
    400: '#a7b8c0',
    500: '#97a7b0',
    600: '#798a94',
    700: '#54656d',
    800: '#334752',
    900: '#20343f',
  },
  primary: { main: '#1970d4', light: '#f1f8ff', dark: '#1341a3', gradient },
  secondary: { main: '#008484', light: '#e0f7f7', dark: '#04615b' },
  error: { main: '#ef3d2e', light: '#ffeaed' },
  text: { primary: '#20343f', secondary: '#798a94', hint: '#a7b8c0', disabled: '#c1d0d7' },
} satisfies PaletteOptions;

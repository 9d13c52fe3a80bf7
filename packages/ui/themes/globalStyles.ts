import oswald from '@fontsource-variable/oswald/files/oswald-latin-wght-normal.woff2';
import type { Interpolation, Theme } from '@mui/material/styles';
import { landscapePhone } from './landscapePhone';

const isPhone = (userAgent: string) => /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent);

/** Makes the page behave like a phone's application: it doesn't scroll or turn as a whole, and a long press selects nothing. */
export const globalStyles = (userAgent: string, dark = false): Interpolation<Theme> => ({
  // The typeface of figures. Browsers only load it once a figure is shown.
  '@font-face': {
    fontFamily: 'Oswald',
    fontStyle: 'normal',
    fontWeight: '200 700',
    fontDisplay: 'swap',
    src: `url(${oswald}) format('woff2')`,
  },
  // The safe area above and below the page, also when the page is rotated on a landscape phone.
  html: {
    '--sat': 'env(safe-area-inset-top, 0px)',
    '--sab': 'env(safe-area-inset-bottom, 0px)',
    // Opts out of the browser's automatic dark mode, which would turn texts white, but not the light images behind them. A dark
    // theme doesn't set "dark": transparent iframes would get a white background.
    ...(!dark && { colorScheme: 'only light' }),
  },
  [`@media ${landscapePhone}`]: {
    html: {
      '--sat': 'env(safe-area-inset-left, 0px)',
      '--sab': 'env(safe-area-inset-right, 0px)',
      position: 'absolute',
      top: '100%',
      left: 0,
      // `svh`, since the browser's address bar covers the rest.
      width: '100svh',
      height: '100vw',
      overflowX: 'hidden',
      transform: 'rotate(-90deg)',
      transformOrigin: 'left top',
    },
  },
  body: {
    overflow: 'hidden',
    // With the keyboard open, Chrome on Android would scroll the whole page as soon as the composer grows.
    overflowAnchor: 'none',
    // Breaks names that are one long word. What users wrote has "anywhere" on its own boxes.
    overflowWrap: 'break-word',
    ...(isPhone(userAgent) && { userSelect: 'none', WebkitUserSelect: 'none' }),
  },
  // Disables Chrome's pull-to-refresh while a dialog or a comment field is open: scrolling up there would reload the page, and
  // lose what was typed.
  'html:has(.MuiModal-root:not(.MuiModal-hidden), [data-composer])': { '&, & > body': { overscrollBehaviorY: 'contain' } },
  // In high contrast everything takes the system's colours, but icons don't by themselves.
  '@media (forced-colors: active)': { '.MuiSvgIcon-root': { color: 'CanvasText !important' } },
  // Taps and long presses go to the element below the image.
  img: { userSelect: 'none', WebkitUserSelect: 'none', pointerEvents: 'none' },
});

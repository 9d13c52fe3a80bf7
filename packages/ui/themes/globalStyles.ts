import oswald from '@fontsource-variable/oswald/files/oswald-latin-wght-normal.woff2';
import type { Interpolation, Theme } from '@mui/material/styles';

const isPhone = (userAgent: string) => /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent);

/** What makes a page a phone app: it neither scrolls nor turns as a whole, and a long press selects nothing. */
export const globalStyles = (userAgent: string): Interpolation<Theme> => ({
  // For figures; loaded by the first one on the screen.
  '@font-face': {
    fontFamily: 'Oswald',
    fontStyle: 'normal',
    fontWeight: '200 700',
    fontDisplay: 'swap',
    src: `url(${oswald}) format('woff2')`,
  },
  ':root': { '--sat': 'env(safe-area-inset-top)' },
  // A phone held sideways keeps the upright layout.
  '@media (max-width: 896px) and (min-aspect-ratio: 13/9)': {
    html: {
      position: 'absolute',
      top: '100%',
      left: 0,
      width: '100vh',
      height: '100vw',
      overflowX: 'hidden',
      transform: 'rotate(-90deg)',
      transformOrigin: 'left top',
    },
  },
  body: {
    overflow: 'hidden',
    // Names may be one long word. Columns of what people wrote inherit "anywhere" from their own boxes.
    overflowWrap: 'break-word',
    ...(isPhone(userAgent) && { userSelect: 'none', WebkitUserSelect: 'none' }),
  },
  // A tap or long press goes to what lies under the picture.
  img: { userSelect: 'none', WebkitUserSelect: 'none', pointerEvents: 'none' },
});

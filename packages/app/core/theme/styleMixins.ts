import type { Theme } from '@mui/material/styles';
import type { SystemStyleObject } from '@mui/system';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

type Style = SystemStyleObject<Theme>;

const { dark } = EnvironmentConfig.theme;

/** Styles for `sx` that many screens share. */
export const styleMixins = {
  /** An image that fades into the page. */
  backgroundImageWithGradient: (image?: string | null, startPercentage = 0, endColor = dark ? '#121212' : '#ffffff'): Style => ({
    backgroundImage: `linear-gradient(to bottom, ${dark ? 'rgba(0, 0, 0, 0)' : 'rgba(255, 255, 255, 0)'} ${startPercentage}%, ${endColor} 100%)${image ? `, url(${JSON.stringify(image)})` : ''}`,
    backgroundPosition: 'center',
    backgroundSize: 'cover',
    backgroundRepeat: 'no-repeat',
  }),

  /** Truncates a text after some lines. */
  lineCamp: (lines: number): Style =>
    lines === 1
      ? { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' }
      : {
          display: '-webkit-box',
          WebkitBoxOrient: 'vertical',
          WebkitLineClamp: lines,
          overflow: 'hidden',
          textOverflow: 'ellipsis',
          overflowWrap: 'anywhere',
        },

  /**
   * Draws the focus ring inside a link or button, and on top. For those whose surroundings would clip it or whose image would
   * cover it.
   */
  ringInside: (): Style => ({
    '&.Mui-focusVisible': (theme: Theme) => theme.applyFocusVisible('inset'),
    '&::after': {
      content: '""',
      position: 'absolute',
      inset: 0,
      zIndex: 1,
      outline: 'inherit',
      outlineOffset: 'inherit',
      boxShadow: 'inherit',
      pointerEvents: 'none',
    },
  }),

  /** For the link or button that fills a card. */
  fillCard: (): Style => ({ position: 'absolute', inset: 0, ...styleMixins.ringInside() }),

  extraExtraSmallMedia: (styles: Style): Style => ({ '@media (max-width: 375px)': styles }),

  /** `ratio`: height divided by width. */
  bgImageHeight: (ratio = 1): Style => ({ height: { xs: `calc(100vw * ${ratio})`, sm: `${600 * ratio}px` } }),

  /** For screen readers alone. */
  visuallyHidden: (): Style => ({
    position: 'absolute',
    width: '1px',
    height: '1px',
    overflow: 'hidden',
    clipPath: 'inset(50%)',
    whiteSpace: 'nowrap',
  }),

  hideScrollbar: (): Style => ({ scrollbarWidth: 'none', msOverflowStyle: 'none', '&::-webkit-scrollbar': { display: 'none' } }),
};

import Box from '@mui/material/Box';
import { bottomInset, landscapeScroll } from 'morvel-ui';
import { type ReactNode, type RefObject, useContext } from 'react';
import { styleMixins } from '../theme/styleMixins';
import { InsideMain, MainContainer } from './MainContainer';
import { useKeyboardScroll } from './useKeyboardScroll';
import { usePageBackground } from './usePageBackground';

interface MainPartProps {
  children?: ReactNode;
  ref: RefObject<HTMLDivElement | null>;
  /** Room at both sides: true for the usual one, or a number of spacing steps. */
  margin?: boolean | number;
  /** Left out where the content brings its own scrolling. */
  overflowY?: 'auto' | 'scroll';
  showScrollBar?: boolean;
}

/** A layout's content, which can scroll. It is the page's `<main>`, unless the screen has put one around the layout. */
export function MainPart({ children, ref, margin, overflowY, showScrollBar }: MainPartProps) {
  const Part = useContext(InsideMain) ? Box : MainContainer;
  const background = usePageBackground();
  useKeyboardScroll(ref, !!overflowY);
  return (
    <Part
      ref={ref}
      sx={{
        ...column,
        ...background,
        px: margin === true ? 5 : margin || 0,
        ...(overflowY && {
          overflowY,
          overflowX: 'hidden',
          ...landscapeScroll,
          ...focusPadding,
          ...bottomInset,
          ...(!showScrollBar && softEdges),
        }),
        ...(!showScrollBar && styleMixins.hideScrollbar()),
      }}
    >
      {children}
    </Part>
  );
}

/** Scrolls a focused element into view with its focus ring, and not behind a floating button. */
const focusPadding = { scrollPadding: '4px', '&:has(.MuiFab-root)': { scrollPaddingBottom: '80px' } } as const;

/** Fades the column's edges in a wide window, where they would stand between two empty areas. */
const softEdges = {
  '@media (min-width: 900px)': { mask: 'linear-gradient(to right, transparent, black 20px calc(100% - 20px), transparent)' },
} as const;

const column = {
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 600,
  height: '100%',
  mx: 'auto',
  // The focus ring lies inside: around the element there is no room for it.
  outlineOffset: '-2px',
} as const;

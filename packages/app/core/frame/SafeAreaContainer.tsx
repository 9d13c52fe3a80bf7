import Box from '@mui/material/Box';
import { createContext, type ReactNode, useContext, useRef } from 'react';
import { useSafeAreaViewContext } from '../pageState/SafeAreaViewConfigProvider';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { styleMixins } from '../theme/styleMixins';
import { useViewportHeight } from './useViewportHeight';

interface SafeAreaContainerProps {
  children?: ReactNode;
  /** Reaches up under the status bar. */
  isFullScreenPage?: boolean;
}

export const InsideSafeArea = createContext(false);

/**
 * The outermost element of every screen: as high as the window, with padding for the status bar. At the bottom, the lowest
 * element on the screen keeps clear of the home indicator by itself (`bottomInset`).
 */
export function SafeAreaContainer(props: SafeAreaContainerProps) {
  // A tab screen has put it around its tab bar, too.
  if (useContext(InsideSafeArea)) return props.children;
  return (
    <InsideSafeArea value>
      <SafeArea {...props} />
    </InsideSafeArea>
  );
}

function SafeArea({ children, isFullScreenPage = false }: SafeAreaContainerProps) {
  const { headerProps } = useSafeAreaViewContext().safeAreaViewConfig;
  const outer = useRef<HTMLDivElement>(null);
  useViewportHeight(outer);

  return (
    <Box
      {...headerProps}
      ref={outer}
      sx={[
        {
          boxSizing: 'border-box',
          width: '100%',
          height: '100vh',
          pt: isFullScreenPage ? 0 : safeAreaStyles.safeAreaTop,
          bgcolor: 'background.default',
        },
        headerProps.sx ?? [],
      ].flat()}
    >
      <Box sx={column}>{children}</Box>
    </Box>
  );
}

const column = {
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  // While the keyboard closes, the box around this one is higher than the window. A page as high as that couldn't be scrolled, and
  // would lose its place.
  maxHeight: 'max(100vw, 100vh)',
  // The box around this one is coloured for the strip at the top. The page must not show that colour.
  bgcolor: 'background.default',
  '& > *:first-of-type': { flex: 1, minHeight: 0, overflowY: 'auto', ...styleMixins.hideScrollbar() },
} as const;

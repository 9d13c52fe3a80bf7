import Box from '@mui/material/Box';
import { joinSx } from 'morvel-ui';
import { createContext, type ReactNode, useContext, useRef } from 'react';
import { useSafeAreaViewContext } from '../pageState/SafeAreaViewConfigProvider';
import { safeAreaStyles } from './safeAreaStyles';
import { styleMixins } from './styleMixins';
import { useViewportHeight } from './useViewportHeight';

interface SafeAreaContainerProps {
  children?: ReactNode;
  /** Reaches up under the status bar. */
  isFullScreenPage?: boolean;
  bgcolor?: string;
}

export const InsideSafeArea = createContext(false);

/** The outermost box of every screen: as high as the window, clear of what the device needs for itself. */
export function SafeAreaContainer(props: SafeAreaContainerProps) {
  // A tab screen has put the box around its bar, too.
  if (useContext(InsideSafeArea)) return props.children;
  return (
    <InsideSafeArea value>
      <SafeArea {...props} />
    </InsideSafeArea>
  );
}

function SafeArea({ children, isFullScreenPage = false, bgcolor }: SafeAreaContainerProps) {
  const { headerProps, footerProps } = useSafeAreaViewContext().safeAreaViewConfig;
  const { safeArea, ...innerProps } = footerProps;
  const outer = useRef<HTMLDivElement>(null);
  useViewportHeight(outer);

  return (
    <Box
      {...headerProps}
      ref={outer}
      sx={joinSx(
        {
          boxSizing: 'border-box',
          width: '100%',
          height: safeArea ? `calc(100vh - ${safeAreaStyles.safeAreaBottom})` : '100vh',
          pt: isFullScreenPage ? 0 : safeAreaStyles.safeAreaTop,
          bgcolor: 'background.default',
        },
        headerProps.sx,
      )}
    >
      <Box
        {...innerProps}
        sx={joinSx(
          {
            boxSizing: 'border-box',
            height: '100%',
            pb: safeArea ? 0 : safeAreaStyles.safeAreaBottom,
            bgcolor: 'background.default',
          },
          innerProps.sx,
          bgcolor !== undefined && { bgcolor },
        )}
      >
        <Box sx={column}>{children}</Box>
      </Box>
    </Box>
  );
}

const column = {
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  // The boxes around this one are coloured for the strips at the top and bottom. The page must not show those colours.
  bgcolor: 'background.default',
  '& > *:first-of-type': { flex: 1, minHeight: 0, overflowY: 'auto', ...styleMixins.hideScrollbar() },
} as const;

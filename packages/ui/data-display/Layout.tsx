import Box, { type BoxProps } from '@mui/material/Box';
import Stack, { type StackProps } from '@mui/material/Stack';
import { type ComponentType, isValidElement, type ReactElement } from 'react';
import { bottomInset } from '../themes/bottomInset';

export function Container({ sx = [], ...rest }: BoxProps) {
  return <Box {...rest} sx={[{ p: { xs: 6, md: 7 }, m: { xs: 4, md: 7 } }, sx].flat()} />;
}

interface ContainerWithFixedBottomItemProps extends StackProps {
  /**
   * Stays visible below the scrolling part. Pass an element if it needs values of the screen: a component that is defined while
   * rendering would be remounted each time, and lose what was typed.
   */
  BottomItem: ComponentType | ReactElement;
  /**
   * Puts `BottomItem` first in the focus order, so that it can be reached although the scrolling part may have no end. Not for
   * what follows from the content, such as a form's "save".
   */
  bottomFirst?: boolean;
}

/** `sx` styles the scrolling part. */
export function ContainerWithFixedBottomItem(props: ContainerWithFixedBottomItemProps) {
  const { BottomItem, bottomFirst = false, children, sx = [], ...rest } = props;
  const bottom = <Box sx={bottomPart}>{isValidElement(BottomItem) ? BottomItem : <BottomItem />}</Box>;
  return (
    <Stack {...rest} direction={bottomFirst ? 'column-reverse' : 'column'} sx={{ height: '100%' }}>
      {bottomFirst && bottom}
      {children && <Box sx={[scrollingPart, sx].flat()}>{children}</Box>}
      {!bottomFirst && bottom}
    </Stack>
  );
}

const bottomPart = {
  // Above the scrolling part, which may reach below it.
  zIndex: 1,
  flexShrink: 0,
  width: '100%',
  maxWidth: 600,
  // Keeps the safe area free even if `BottomItem` renders nothing.
  minHeight: 'var(--sab)',
  mx: 'auto',
  '& > *': bottomInset,
} as const;

const scrollingPart = {
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  scrollbarWidth: 'none',
  '&::-webkit-scrollbar': { display: 'none' },
} as const;

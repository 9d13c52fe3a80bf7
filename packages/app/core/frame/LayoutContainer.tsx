import Box, { type BoxProps } from '@mui/material/Box';
import type { WheelEvent } from 'react';

/** A header above a scrolling column, which also scrolls with the mouse beside it: on a desktop, most of the window. */
export const LayoutContainer = (props: BoxProps) => <Box onWheel={scrollColumn} {...props} />;

function scrollColumn({ target, currentTarget, deltaY }: WheelEvent) {
  if (target === currentTarget) currentTarget.lastElementChild?.scrollBy(0, deltaY);
}

import Box, { type BoxProps } from '@mui/material/Box';
import type { WheelEvent } from 'react';

/** A header above a column that scrolls, also when the mouse is beside it: on a desktop, that is most of the window. */
export const LayoutContainer = (props: BoxProps) => <Box onWheel={scrollColumn} {...props} />;

function scrollColumn({ target, currentTarget, deltaY }: WheelEvent) {
  if (target === currentTarget) currentTarget.lastElementChild?.scrollBy(0, deltaY);
}

/*
 * Passes its props on to a MUI `Box`, adding nothing.
 */
import Box, { type BoxProps } from '@mui/material/Box';

export const ContentContainer = (props: BoxProps) => <Box {...props} />;

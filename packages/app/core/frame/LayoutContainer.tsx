import Box, { type BoxProps } from '@mui/material/Box';

export const LayoutContainer = (props: BoxProps) => <Box {...props} />;

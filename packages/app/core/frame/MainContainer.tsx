import Box, { type BoxProps } from '@mui/material/Box';

export const MainContainer = (props: BoxProps) => <Box component="main" {...props} />;

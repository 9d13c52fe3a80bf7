import Box, { type BoxProps } from '@mui/material/Box';
import { createContext } from 'react';

export const InsideMain = createContext(false);

/** The page's main part, to which screen readers can jump. */
export const MainContainer = (props: BoxProps) => (
  <InsideMain value>
    <Box component="main" {...props} />
  </InsideMain>
);
